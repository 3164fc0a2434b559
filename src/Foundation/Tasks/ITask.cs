namespace Tasks;

public interface ITask
{
    event Action onComplete;
    bool isDone { get; }
    void Execute();
}
