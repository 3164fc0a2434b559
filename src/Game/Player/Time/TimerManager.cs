using System.Globalization;

namespace Utility;

/// <summary>The game's named timers, which outlive the program.</summary>
public static class TimerManager
{
    public const string TimerDateFormat = "yyyy/MM/dd HH:mm:ss";
    const string StartKey = "_START";

    sealed class State { public readonly Dictionary<string, Timer> Cached = []; }

    static Dictionary<string, Timer> Cached => Run.Get<State>().Cached;

    public static string GetTimeFormat(TimeSpan span) => span switch
    {
        { TotalHours: < 1 } => @"m'm 's\s",
        { TotalDays: < 1, Minutes: >= 1 } => @"h'h 'm\m",
        { TotalDays: < 1 } => @"h\h",
        { Hours: >= 1 } => @"d'd 'h\h",
        _ => @"d\d",
    };

    public static string GetHeartTimeFormat(TimeSpan span) => span.TotalHours < 1 ? @"mm\:ss" : GetTimeFormat(span);

    public static void SetTimer(string key, DateTime destTime, bool useServerTime)
    {
        if (Cached.TryGetValue(key, out var timer)) timer.Init(destTime, useServerTime);
        else Cached[key] = timer = new Timer(destTime, useServerTime);
        UpdateTimerStartTime(key, timer);
        SaveTimer(key, timer);
    }

    public static Timer? GetTimer(string key)
    {
        if (!Cached.TryGetValue(key, out var timer))
        {
            if ((timer = LoadTimer(key)) == null) return null;
            Cached[key] = timer;
        }
        UpdateTimerStartTime(key, timer);
        return timer;
    }

    public static void RemoveTimer(string key)
    {
        Cached.Remove(key);
        SettingsStore.Delete(key);
    }

    public static void SaveTimer(string key, Timer timer) => SettingsStore.SetString(key, Json.Write(new SerializedTimer
    {
        startTimeString = timer.StartTimeString,
        destTimeString = timer.DestTimeString,
        useServerTime = timer.UseServerTime,
    }));

    /// <summary>None for one that is missing or cannot be read.</summary>
    public static Timer? LoadTimer(string key)
    {
        if (SettingsStore.Read(key, Json.Read<SerializedTimer>) is not { } stored) return null;
        if (!IsDate(stored.startTimeString, out var start) || !IsDate(stored.destTimeString, out var destination)) return null;
        var timer = new Timer(destination.Kind == DateTimeKind.Utc ? destination : Clock.ToUniversal(destination), stored.useServerTime);
        timer.SetStartTime(start);
        return timer;
    }

    public static void UpdateTimerStartTime(string key, Timer timer)
    {
        if (timer.SetStartTime(ServerTimeManager.GetMostRecentStartTime(timer.UseServerTime)))
            SettingsStore.SetString(key + StartKey, timer.StartTimeString);
    }

    public static void UpdateCachedTimersStartTime()
    {
        foreach (var (key, timer) in Cached) UpdateTimerStartTime(key, timer);
    }

    /// <summary>On top of a timer that runs, or else from now on.</summary>
    public static void AddTimeToTimer(string timerKey, int addMinute, bool useServerTime)
    {
        var running = GetTimer(timerKey) is { IsDone: false } timer ? timer : null;
        try
        {
            SetTimer(timerKey, (running?.DestTime ?? ServerTimeManager.GetUtcTime(useServerTime)).AddMinutes(addMinute), useServerTime);
        }
        catch (ArgumentOutOfRangeException)
        {
            Debugger.Verbose($"TimerManager :: AddTimeToTimer : SetTimer ArgumentOutOfRangeException, addMinute : {addMinute}");
        }
    }

    static bool IsDate(string? text, out DateTime date) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal, out date);
}
