namespace Fennoway.Engine;

/// <summary>Measures real time, whatever happens to the device's date. It runs from the start.</summary>
public sealed class RealWatch
{
    double since = Clock.RealSeconds, kept;
    bool runs = true;

    public TimeSpan Elapsed => TimeSpan.FromSeconds(kept + (runs ? Clock.RealSeconds - since : 0));
    public long Milliseconds => (long)Elapsed.TotalMilliseconds;

    public void Stop()
    {
        kept = Elapsed.TotalSeconds;
        runs = false;
    }

    /// <summary>Goes on after a stop.</summary>
    public void Start()
    {
        if (!runs) (since, runs) = (Clock.RealSeconds, true);
    }

    /// <summary>Begins again at zero.</summary>
    public void Restart() => (since, kept, runs) = (Clock.RealSeconds, 0, true);
}
