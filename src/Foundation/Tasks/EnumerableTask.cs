using System.Collections;

namespace Tasks;

/// <summary>Lets a task take part where routines are expected.</summary>
public sealed class EnumerableTask(ITask task) : IEnumerable
{
    public ITask task { get; } = task;

    public IEnumerator GetEnumerator()
    {
        task.Execute();
        while (!task.isDone) yield return null;
    }

    public override string? ToString() => task.ToString();
}
