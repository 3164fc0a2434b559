namespace Fennoway.Testing;

/// <summary>Those that a test leaves without an answer, or with a part of it.</summary>
sealed class HeldCalls
{
    int count;

    /// <summary>In this run.</summary>
    public static int Count => Volatile.Read(ref Run.Get<HeldCalls>().count);

    public static async Task Hold(Task until)
    {
        var run = Run.Get<HeldCalls>();
        Interlocked.Increment(ref run.count);
        try { await until; }
        finally { Interlocked.Decrement(ref run.count); }
    }
}
