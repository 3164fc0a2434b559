using System.Diagnostics;

namespace Fennoway.Benchmarks;

static class Timing
{
    /// <summary>How long one call takes, after the code has been compiled for speed.</summary>
    public static double Milliseconds(Action call) => Milliseconds(() => { }, call);

    /// <summary>With something to prepare before each call, which is not measured.</summary>
    public static double Milliseconds(Action prepare, Action call)
    {
        Many(prepare, call, seconds: 1);
        // The middle of many, and the least of five such: what else the machine does makes all slower.
        return Enumerable.Range(0, 5).Min(_ =>
        {
            var times = Many(prepare, call, seconds: 0.4);
            times.Sort();
            return times[times.Count / 2];
        });
    }

    public static double Bytes(Action call)
    {
        Many(() => { }, call, seconds: 1);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++) call();
        return (GC.GetAllocatedBytesForCurrentThread() - before) / 100d;
    }

    static List<double> Many(Action prepare, Action call, double seconds)
    {
        var times = new List<double>(1 << 16);
        for (var all = Stopwatch.StartNew(); all.Elapsed.TotalSeconds < seconds || times.Count < 3;)
        {
            prepare();
            var start = Stopwatch.GetTimestamp();
            call();
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        return times;
    }
}
