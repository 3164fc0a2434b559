namespace Fennoway.Testing;

public partial class TestHost
{
    /// Frames until the condition holds, for what comes from another thread or a server. Unless told otherwise they take no game time.
    public void Meanwhile(Func<bool> condition, double step = 0)
    {
        var came = SpinWait.SpinUntil(() =>
        {
            Step(step);
            return condition();
        }, TimeSpan.FromSeconds(20));
        if (!came) throw new TimeoutException("It did not come within 20 real seconds");
    }

    public T Receive<T>(Task<T> task)
    {
        Meanwhile(() => task.IsCompleted);
        return task.GetAwaiter().GetResult();
    }
}
