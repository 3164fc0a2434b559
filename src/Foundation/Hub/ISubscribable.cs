namespace KestromModule.Wendrow;

public interface ISubscribable
{
    ISubjectManager Subject { get; }
    void AddEvent<T>(T listener) where T : ISubjectEvent;
    void RemoveEvent<T>(T listener) where T : ISubjectEvent;
}
