using System.Globalization;
using System.Text;

namespace KestromModule.Utility;

/// <summary>Measures where the time of a piece of work goes.</summary>
public class TimeTracker : IDisposable
{
    /// <summary>Milliseconds since the start and since the checkpoint before.</summary>
    public readonly record struct TimeTrace(long totalTime, long elapsedTime, string message);

    const int TracesPerLine = 10;
    const int TracesPerChunk = 15;

    public TimeTracker(string name) => Name = name;

    public string Name { get; set; }
    public RealWatch Stopwatch { get; } = new();
    public List<TimeTrace> TimeTraces { get; } = [new TimeTrace(0, 0, "Start")];
    public IReadOnlyList<TimeTrace> GetTimeTraces => TimeTraces;
    public int Count => TimeTraces.Count;
    public long TotalElapsedTime => Stopwatch.Milliseconds;
    public long LastElapsedTime => TimeTraces.LastOrDefault().elapsedTime;

    public void SetName(string name) => Name = name;

    public void CheckPoint(string msg)
    {
        var total = Stopwatch.Milliseconds;
        TimeTraces.Add(new TimeTrace(total, total - TimeTraces.LastOrDefault().totalTime, msg));
    }

    public void Stop() => Stopwatch.Stop();
    public void Restart() => Stopwatch.Restart();

    /// <summary>The times in short, ten to a line, then each with its name.</summary>
    public virtual string ExportDebugLog()
    {
        var text = new StringBuilder($"TimeTracker_{Name}\n");
        for (var i = 1; i < Count; i++)
            text.Append(CultureInfo.InvariantCulture, $" {TimeTraces[i].elapsedTime} ").Append(i == Count - 1 || i % TracesPerLine == 0 ? '\n' : '|');
        text.Append("\n[Detailed]\n");
        for (var i = 1; i < Count; i++) text.Append(CultureInfo.InvariantCulture, $"[{i}] {TimeTraces[i].message}: {TimeTraces[i].elapsedTime}ms\n");
        return text.ToString();
    }

    /// <summary>The times for a table of fifteen columns.</summary>
    public IEnumerable<object[]> ExportImpalaLog()
    {
        if (Count <= 1) return [[]];
        return TimeTraces.Skip(1).Select(trace => (object)trace.elapsedTime).Chunk(TracesPerChunk);
    }

    public virtual void Dispose() => TimeTraces.Clear();
}
