namespace KestromModule.Wendrow;

/// <summary>Gives an object a hub of its own. Nothing uses it yet.</summary>
public class Subscribable : ISubscribable
{
    public ISubjectManager Subject { get; } = new SubjectManager();

    public void AddEvent<T>(T listener) where T : ISubjectEvent => Subject.SubscribeSubjects(listener);
    public void RemoveEvent<T>(T listener) where T : ISubjectEvent => Subject.UnsubscribeSubjects(listener);
    public IEnumerable<T> Get<T>() where T : ISubjectEvent => Subject.GetSubject<T>();
}
