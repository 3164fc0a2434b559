namespace Utility;

/// <summary>Dates as milliseconds since 1970, whatever their zone. Nothing uses it yet.</summary>
public static class DateTimeExtension
{
    public static DateTime ToDateTime(this long timestamp) => new DateTime(1970, 1, 1).AddMilliseconds(timestamp);
    public static long ToTimestamp(this DateTime date) => (long)(date - new DateTime(1970, 1, 1)).TotalMilliseconds;
}
