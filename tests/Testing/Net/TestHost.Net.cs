namespace Fennoway.Testing;

public partial class TestHost
{
    /// <summary>Only a test that fails waits so long, however busy the machine is.</summary>
    internal static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    /// <summary>Frames until the condition holds, for what comes from another thread or a server. Unless told otherwise they take no game
    /// time.</summary>
    public void Meanwhile(Func<bool> condition, double step = 0) => InRealTime(() =>
    {
        Step(step);
        return condition();
    });

    public T Receive<T>(Task<T> task)
    {
        Meanwhile(() => task.IsCompleted);
        return task.GetAwaiter().GetResult();
    }

    static void InRealTime(Func<bool> condition)
    {
        if (!SpinWait.SpinUntil(condition, Patience)) throw new TimeoutException($"It did not come within {Patience.TotalSeconds} real seconds");
    }
}
