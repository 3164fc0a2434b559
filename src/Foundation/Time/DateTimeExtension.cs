namespace KestromModule.TimeUtility;

public static class DateTimeExtension
{
    /// <summary>From milliseconds since 1970.</summary>
    public static DateTime ToDateTime(this long timestamp) => DateTime.UnixEpoch.AddMilliseconds(timestamp);

    /// <summary>Whole milliseconds since 1970, by the time's own reading.</summary>
    public static long ToTimestamp(this DateTime time) => (time - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMillisecond;
}
