namespace KestromModule.Utility;

/// <summary>Nothing uses it yet.</summary>
public static class TimeSpanExtension
{
    public static string ToPrettyString(this TimeSpan timeSpan) => timeSpan.TotalDays > 1
        ? $"{(int)timeSpan.TotalDays} days"
        : $"{(int)timeSpan.TotalHours:D2}:{timeSpan.Minutes:D2}:{timeSpan.Seconds:D2}";
}
