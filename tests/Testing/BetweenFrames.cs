namespace Fennoway.Testing;

/// <summary>Stands under the context that the test runner puts around each test method. That one hands on what was awaited before the
/// test's first frame; on the game's thread it has to go on inside the call, as everything there does. Otherwise it would wait for a
/// frame that may never come, and the runner would wait with it.</summary>
sealed class BetweenFrames(SynchronizationContext frames) : SynchronizationContext
{
    readonly int thread = Environment.CurrentManagedThreadId;

    public override void Post(SendOrPostCallback d, object? state)
    {
        if (Environment.CurrentManagedThreadId == thread) d(state);
        else frames.Post(d, state);
    }

    public override SynchronizationContext CreateCopy() => this;
}
