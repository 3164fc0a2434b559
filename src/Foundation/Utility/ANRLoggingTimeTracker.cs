using KestromPlatform.Diagnostics;

namespace KestromModule.Utility;

/// <summary>A tracker for reuse that warns of work so long that the game seems to hang. Nothing uses it yet.</summary>
public sealed class ANRLoggingTimeTracker() : TimeTracker("Temp"), IPoolable
{
    sealed class State
    {
        public readonly SimplePool<ANRLoggingTimeTracker> pool = new();
        public readonly List<IWarnEvent> listeners = [];
    }

    /// <summary>The longer stall.</summary>
    public const int FirstWarnMilliSeconds = 2500;
    public const int SecondWarnMilliSeconds = 1250;

    static SimplePool<ANRLoggingTimeTracker> Pool => Run.Get<State>().pool;
    public static List<IWarnEvent> listeners => Run.Get<State>().listeners;

    public static ANRLoggingTimeTracker Get(string name)
    {
        var tracker = Pool.Get();
        tracker.Name = name;
        return tracker;
    }

    public void OnPrepared()
    {
        if (!TimeTraces.Exists(trace => trace.message == "Start")) TimeTraces.Add(new TimeTrace(0, 0, "Start"));
        Restart();
    }

    public void OnAbandoned()
    {
        TrySendLog();
        TimeTraces.Clear();
    }

    /// <summary>Reports, and goes back for reuse.</summary>
    public override void Dispose()
    {
        Pool.Abandon(this);
        base.Dispose();
    }

    void TrySendLog()
    {
        CheckPoint(Name + " :: End Process");
        if (TotalElapsedTime > FirstWarnMilliSeconds) listeners.ForEach(listener => listener.OnFirstWarn(Name));
        else if (TotalElapsedTime > SecondWarnMilliSeconds) listeners.ForEach(listener => listener.OnSecondWarn(Name));
        Debugger.Verbose(ExportDebugLog());
    }

    public override string ExportDebugLog() => Count > 2 ? base.ExportDebugLog() : $"TimeTracker_{Name} : Total {TotalElapsedTime}ms";
}
