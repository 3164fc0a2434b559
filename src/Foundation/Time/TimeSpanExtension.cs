using System.Globalization;

namespace KestromModule.TimeUtility;

/// <summary>Nothing uses it yet.</summary>
public static class TimeSpanExtension
{
    /// <summary>Days, rounded up, or hours, minutes and seconds on the last one.</summary>
    public static string ToRemainTimeText(this TimeSpan remainTime, string localizedDayFormat, string? localizedEndTimeText = null)
    {
        if (remainTime.Days > 0) return string.Format(CultureInfo.CurrentCulture, localizedDayFormat, remainTime.Days + 1);
        return remainTime <= TimeSpan.Zero && !string.IsNullOrWhiteSpace(localizedEndTimeText)
            ? localizedEndTimeText
            : $"{remainTime.Hours:00}:{remainTime.Minutes:00}:{remainTime.Seconds:00}";
    }
}
