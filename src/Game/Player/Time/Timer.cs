using System.Globalization;

namespace Utility;

/// <summary>Counts down to a moment of universal time, which no change of zone or season moves, by the device's clock or by the server's.</summary>
public sealed class Timer(DateTime destTime, bool useServerTime)
{
    bool useServerTime = useServerTime;
    DateTime startTime = DateTime.MinValue;
    DateTime destTime = destTime;

    /// <summary>The latest start of the game that it has seen.</summary>
    public DateTime StartTime => startTime;
    public bool UseServerTime => useServerTime;
    public DateTime DestTime => destTime;
    public string StartTimeString => Write(startTime);
    /// <summary>Without the last letter, as older versions wrote it, it is a time of the player's zone.</summary>
    public string DestTimeString => Write(destTime) + "Z";
    /// <summary>What is left.</summary>
    public TimeSpan Span => destTime - Now;
    public bool IsDone => destTime <= Now;
    public string DefaultFormatString => TimerManager.GetTimeFormat(Span);

    DateTime Now => ServerTimeManager.GetUtcTime(useServerTime);

    public void Init(DateTime destination, bool byServerTime)
    {
        // A start by one clock says nothing about the other.
        if (byServerTime != useServerTime) startTime = DateTime.MinValue;
        (destTime, useServerTime) = (destination, byServerTime);
    }

    /// <summary>It only moves forward.</summary>
    public bool SetStartTime(DateTime time)
    {
        if (time <= startTime) return false;
        startTime = time;
        return true;
    }

    public string Display() => DisplayByFormat(DefaultFormatString);
    public string DisplayByFormat(string format) => Span.ToString(format, CultureInfo.InvariantCulture);

    static string Write(DateTime date) => date.ToString(TimerManager.TimerDateFormat, CultureInfo.InvariantCulture);
}
