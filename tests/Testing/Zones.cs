namespace Fennoway.Testing;

public static class Zones
{
    /// <summary>An hour ahead of universal time, two between the last Sundays of March and October.</summary>
    public static TimeZoneInfo WithSummerTime => TimeZoneInfo.CreateCustomTimeZone("middle", TimeSpan.FromHours(1), null, null, null,
    [
        TimeZoneInfo.AdjustmentRule.CreateAdjustmentRule(DateTime.MinValue.Date, DateTime.MaxValue.Date, TimeSpan.FromHours(1), LastSunday(3, hour: 2), LastSunday(10, hour: 3)),
    ]);

    static TimeZoneInfo.TransitionTime LastSunday(int month, int hour) =>
        TimeZoneInfo.TransitionTime.CreateFloatingDateRule(new DateTime(1, 1, 1, hour, 0, 0), month, 5, DayOfWeek.Sunday);
}
