using System.Globalization;

namespace KestromModule.Utility;

/// <summary>Counts down to a date of the device's clock.</summary>
public sealed class Timer(DateTime destTime)
{
    internal const string Format = "yyyy/MM/dd HH:mm:ss";

    public DateTime DestTime { get; private set; } = destTime;
    public string DestTimeString => DestTime.ToString(Format, CultureInfo.InvariantCulture);
    public bool IsDone => DestTime <= Clock.Now;
    /// <summary>Negative once done.</summary>
    public TimeSpan Span => DestTime - Clock.Now;
    public string Display => DisplayByFormat("{0:d2}:{1:d2}:{2:d2}");

    public void Init(DateTime destTime) => DestTime = destTime;

    /// <summary>Hours without whole days, minutes and seconds.</summary>
    public string DisplayByFormat(string formatString)
    {
        var span = Span;
        return string.Format(CultureInfo.InvariantCulture, formatString, span.Hours, span.Minutes, span.Seconds);
    }
}
