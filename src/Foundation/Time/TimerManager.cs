using Pexmora;

namespace KestromModule.TimeUtility;

/// <summary>Features that run for a while on the server's clock, and who listens to them. Nothing uses it yet.</summary>
public sealed class TimerManager : Singleton<TimerManager>
{
    const int PassMilliseconds = 333;

    readonly Dictionary<int, List<TimerListener>> listenersDict = [];
    readonly List<(TimerType type, TimerListener listener)> willAddListeners = [];
    readonly List<(TimerType type, int key)> willRemoveListeners = [];
    ITimerDataSource dataSource = null!;
    int listenerKey;

    static DateTime Now => ServerTime.Instance.GetServerTime();

    public void Initialize(ITimerDataSource dataSource)
    {
        this.dataSource = dataSource;
        UpdateLoop().Forget();
    }

    /// <summary>Takes effect with the next pass, as a removal does, so that a callback may call it.</summary>
    public int AddListener(TimerType type, TimerEventType eventType, Action<DateTime, DateTime> callback)
    {
        willAddListeners.Add((type, new TimerListener(++listenerKey, eventType, callback)));
        return listenerKey;
    }

    public void RemoveListener(TimerType type, int key) => willRemoveListeners.Add((type, key));

    /// <summary>Forgets a timer that is not running.</summary>
    public bool IsRunning(TimerType type)
    {
        if (!dataSource.GetTimer((int)type, out var start, out var end)) return false;
        if (start <= Now && Now <= end) return true;
        dataSource.ClearTimer((int)type);
        return false;
    }

    public void AddTimer(TimerType type, int min) => AddTimerSecond(type, min * 60);

    /// <summary>Extends a running timer, or starts anew.</summary>
    public void AddTimerSecond(TimerType type, int seconds)
    {
        var now = Now;
        if (dataSource.GetTimer((int)type, out var start, out var end) && start <= now && now <= end) Set(type, start, end.AddSeconds(seconds));
        else Set(type, now, now.AddSeconds(seconds));
    }

    public void AddTimer(TimerType type, DateTime endTime)
    {
        var isStored = dataSource.GetTimer((int)type, out var start, out var end);
        if (isStored && end == endTime) return;
        if (isStored && end > endTime) Log.Warning($"AddTimer {type} savedTime({end}) is longer than passedTime({endTime})");
        Set(type, isStored ? start : Now, endTime);
    }

    void Set(TimerType type, DateTime start, DateTime end)
    {
        foreach (var listener in listenersDict.GetValueOrDefault((int)type, []))
            if (listener.eventType == TimerEventType.TimerAdded) listener.callback(start, end);
            else if (listener.eventType == TimerEventType.TimerEnd) listener.isEventInvoked = false;
        dataSource.SaveTimer((int)type, start, end);
    }

    public void RemoveTimer(TimerType type) => dataSource.ClearTimer((int)type);

    public DateTime GetEndTime(TimerType type) => dataSource.GetTimer((int)type, out _, out var end) ? end : default;

    async Task UpdateLoop()
    {
        while (true)
        {
            Pass();
            await Frame.Delay(PassMilliseconds);
        }
    }

    void Pass()
    {
        foreach (var (type, key) in willRemoveListeners)
        {
            listenersDict.GetValueOrDefault((int)type)?.RemoveAll(listener => listener.key == key);
            willAddListeners.RemoveAll(added => added.type == type && added.listener.key == key);
        }
        willRemoveListeners.Clear();

        var now = Now;
        foreach (var (type, listeners) in listenersDict)
            if (dataSource.GetTimer(type, out var start, out var end))
                foreach (var listener in listeners) Tell(listener, now, start, end);

        foreach (var (type, listener) in willAddListeners)
        {
            if (!listenersDict.TryGetValue((int)type, out var listeners)) listenersDict[(int)type] = listeners = [];
            listeners.Add(listener);
        }
        willAddListeners.Clear();
    }

    static void Tell(TimerListener listener, DateTime now, DateTime start, DateTime end)
    {
        if (listener.eventType == TimerEventType.TimerRunning && start <= now && now <= end) listener.callback(start, end);
        if (listener.eventType != TimerEventType.TimerEnd || listener.isEventInvoked || end >= now) return;
        listener.isEventInvoked = true;
        listener.callback(start, end);
    }
}
