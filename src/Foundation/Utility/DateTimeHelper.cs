namespace Pexmora;

/// <summary>Times as a player says them, seen from now. Nothing uses it yet.</summary>
public static class DateTimeHelper
{
    const double Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;

    public static string GetFriendlyRelativeTime(DateTime dateTime)
    {
        var now = Clock.UtcNow;
        if (now.Ticks == dateTime.Ticks) return "Right Now!";
        return now >= dateTime ? Ago(now - dateTime) : Ahead(dateTime - now);
    }

    static string Ago(TimeSpan span) => span.TotalSeconds switch
    {
        < Minute => span.Seconds == 1 ? "One Second Ago" : $"{span.Seconds} Seconds Ago",
        < 2 * Minute => "A Minute Ago",
        < 45 * Minute => $"{span.Minutes} Minutes Ago",
        < 1.5 * Hour => "An Hour Ago",
        < Day => $"{span.Hours} Hours Ago",
        < 2 * Day => "Yesterday",
        < 30 * Day => $"{span.Days} Days Ago",
        < 360 * Day => span.Days / 30 < 2 ? "One Month Ago" : $"{span.Days / 30} Months Ago",
        _ => span.Days / 365 < 2 ? "One Year Ago" : $"{span.Days / 365} Years Ago",
    };

    static string Ahead(TimeSpan span) => span.TotalSeconds switch
    {
        < Minute => span.Seconds == 1 ? "in one second" : $"in {span.Seconds} seconds",
        < 2 * Minute => "In A Minute",
        < 45 * Minute => $"In {span.Minutes} Minutes",
        < 1.5 * Hour => "In An Hour",
        < Day => $"In {span.Hours} Hours",
        < 2 * Day => "Tomorrow",
        < 30 * Day => $"In {span.Days} Days",
        < 360 * Day => span.Days / 30 <= 1 ? "In One Month" : $"In {span.Days / 30} Months",
        _ => span.Days / 365 <= 1 ? "In One Year" : $"In {span.Days / 365} Years",
    };

    public static string ToRelativeDate(DateTime input) => ToRelativeDate(Clock.Now - input);

    public static string ToRelativeDate(TimeSpan oSpan) => Length(oSpan.Duration()) + (oSpan < TimeSpan.Zero ? " from Now" : "");

    static string Length(TimeSpan span) => span.TotalMinutes switch
    {
        < 0.75 => "Seconds",
        < 1.5 => "1 Min",
        < 45 => $"{Math.Round(span.TotalMinutes)} Min",
        < 90 => "1 Hr",
        < 1440 => $"{Math.Round(span.TotalHours)} Hrs",
        < 2880 => "1 Day",
        < 43200 => $"{span.Days} Days",
        < 86400 => "a Month",
        < 525600 => $"{span.Days / 30} Months",
        < 1051200 => "a Year",
        _ => $"{span.Days / 365} Years",
    };

    public static DateTime StartOfWeek(DateTime dt, DayOfWeek startOfWeek) => dt.Date.AddDays(-((7 + dt.DayOfWeek - startOfWeek) % 7));
}
