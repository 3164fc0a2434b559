namespace Fennoway.Testing;

/// Those that a test leaves without an answer, or with a part of it.
sealed class HeldCalls
{
    int count;

    /// In this run.
    public static int Count => Volatile.Read(ref Run.Get<HeldCalls>().count);

    public static async Task Hold(Task until)
    {
        var run = Run.Get<HeldCalls>();
        Interlocked.Increment(ref run.count);
        try { await until; }
        finally { Interlocked.Decrement(ref run.count); }
    }
}
