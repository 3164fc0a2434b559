namespace Fennoway.Game;

/// <summary>Reckoning with dates. Weeks begin on Monday.</summary>
public static class TimeHelper
{
    public static DateTime GetCurrentTime(bool useServerTime) => ServerTimeManager.GetLocalTime(useServerTime);

    /// <summary>Midnight of the first such day after today.</summary>
    public static DateTime GetNextDateTo(DayOfWeek day, bool useServerTime)
    {
        var today = GetCurrentTime(useServerTime).Date;
        var days = ((int)day - (int)today.DayOfWeek + 7) % 7;
        return today.AddDays(days == 0 ? 7 : days);
    }

    /// <summary>That day of the present week, at a time.</summary>
    public static DateTime GetCurrentWeekDateTime(bool useServerTime, DayOfWeek day, int hours, int minutes, int seconds)
    {
        var today = GetCurrentTime(useServerTime).Date;
        return today.AddDays(DayOfWeekIndex(day) - DayOfWeekIndex(today.DayOfWeek)) + new TimeSpan(hours, minutes, seconds);
    }

    /// <summary>0 for Monday, 6 for Sunday.</summary>
    public static int DayOfWeekIndex(DayOfWeek day) => ((int)day + 6) % 7;

    public static TimeSpan GetSpanUntilTomorrow() => Clock.Now.Date.AddDays(1) - Clock.Now;
    public static string GetEventTimerFormat(TimeSpan span) => span.Days == 0 ? "hh':'mm':'ss" : "%d' days'";
    public static bool IsWeekend() => Clock.Now.DayOfWeek is DayOfWeek.Saturday or DayOfWeek.Sunday;

    public static bool IsOnSameWeekBetween(DateTime date1, DateTime date2) =>
        date1.Year >= 2000 && date2.Year >= 2000 && Monday(date1) == Monday(date2);

    static DateTime Monday(DateTime date) => date.Date.AddDays(-DayOfWeekIndex(date.DayOfWeek));
}
