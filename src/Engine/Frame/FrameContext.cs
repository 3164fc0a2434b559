namespace Fennoway.Engine;

/// Brings awaited work back to the main thread.
sealed class FrameContext(FrameLoop loop) : SynchronizationContext
{
    public override void Post(SendOrPostCallback d, object? state) => loop.Post(d, state);

    public override void Send(SendOrPostCallback d, object? state)
    {
        if (loop.IsMainThread) { d(state); return; }
        using var done = new ManualResetEventSlim();
        loop.Post(s => { try { d(s); } finally { done.Set(); } }, state);
        done.Wait();
    }

    public override SynchronizationContext CreateCopy() => this;
}
