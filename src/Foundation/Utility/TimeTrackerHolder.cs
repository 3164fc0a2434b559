using KestromPlatform.Diagnostics;

namespace KestromModule.Utility;

/// <summary>Measurements that begin in one place and end in another. Nothing uses it yet.</summary>
public sealed class TimeTrackerHolder
{
    public readonly Dictionary<string, TimeTracker> TimeTrackers = [];

    public TimeTracker StartTimeCheck(string key, string? name = null) => TimeTrackers[key] = new TimeTracker(name ?? key);
    public TimeTracker? GetTimeTracker(string key) => TimeTrackers.GetValueOrDefault(key);
    public TimeTracker? CheckTime(string key, string endTaskName) => With(key, tracker => tracker.CheckPoint(endTaskName));
    public TimeTracker? Stop(string key) => With(key, tracker => tracker.Stop());
    public TimeTracker? Restart(string key) => With(key, tracker => tracker.Restart());

    public TimeTracker? EndTimeTracking(string key) => With(key, tracker =>
    {
        tracker.Stop();
        TimeTrackers.Remove(key);
        Debugger.Verbose(tracker.ExportDebugLog());
    });

    TimeTracker? With(string key, Action<TimeTracker> act)
    {
        var tracker = GetTimeTracker(key);
        if (tracker != null) act(tracker);
        return tracker;
    }

    public void Clear()
    {
        foreach (var tracker in TimeTrackers.Values) tracker.Dispose();
        TimeTrackers.Clear();
    }
}
