namespace Fennoway.Testing;

public partial class TestHost
{
    /// Frames that take no game time, until the condition holds: for what comes from another thread or a server.
    public void Meanwhile(Func<bool> condition)
    {
        var came = SpinWait.SpinUntil(() =>
        {
            Step(0);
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
