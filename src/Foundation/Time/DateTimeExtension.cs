namespace KestromModule.TimeUtility;

public static class DateTimeExtension
{
    /// From milliseconds since 1970.
    public static DateTime ToDateTime(this long timestamp) => DateTime.UnixEpoch.AddMilliseconds(timestamp);

    /// Whole milliseconds since 1970, by the time's own reading.
    public static long ToTimestamp(this DateTime time) => (time - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMillisecond;
}
