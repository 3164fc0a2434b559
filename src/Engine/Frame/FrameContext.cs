using System.Collections.Concurrent;

namespace Fennoway.Engine;

/// <summary>Brings awaited work back to the main thread, in the frame's turn for it.</summary>
sealed class FrameContext(FrameLoop loop) : SynchronizationContext
{
    readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> posted = new();

    public int Count => posted.Count;

    public void Run(int count)
    {
        for (; count > 0 && posted.TryDequeue(out var post); count--)
        {
            try { post.Call(post.State); }
            catch (Exception e) { Log.Exception(e); }
        }
    }

    public override void Post(SendOrPostCallback d, object? state) => posted.Enqueue((d, state));

    /// <summary>Waits for the frame, unless it is called on the main thread.</summary>
    public override void Send(SendOrPostCallback d, object? state)
    {
        if (loop.IsMainThread) { d(state); return; }
        using var done = new ManualResetEventSlim();
        Post(s => { try { d(s); } finally { done.Set(); } }, state);
        done.Wait();
    }

    public override SynchronizationContext CreateCopy() => this;
}
