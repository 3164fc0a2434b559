namespace Fennoway.Engine;

/// <summary>A value that is given once and that several may await. All of them go on inside the call that gives it.</summary>
public sealed class Answer<T>
{
    readonly List<TaskCompletionSource<T>> waiters = [];
    T value = default!;

    public bool IsSet { get; private set; }

    /// <summary>False when it was given before: the first value stays.</summary>
    public bool Set(T given)
    {
        if (IsSet) return false;
        (IsSet, value) = (true, given);
        var waiting = waiters.ToArray();
        waiters.Clear();
        foreach (var waiter in waiting) waiter.TrySetResult(given);
        return true;
    }

    public Task<T> Task
    {
        get
        {
            if (IsSet) return System.Threading.Tasks.Task.FromResult(value);
            var waiter = new TaskCompletionSource<T>();
            waiters.Add(waiter);
            return waiter.Task;
        }
    }
}
