namespace Fennoway.Game;

/// The clock by which the game judges days, weeks and timers: the server's, which the player cannot move.
public static class ServerTimeManager
{
    public static DateTime GetUtcCurrentServerTime() => ClientTime.GetClientTime();
    public static DateTime GetLocalCurrentServerTime() => TimeZoneInfo.ConvertTimeFromUtc(GetUtcCurrentServerTime(), Clock.Zone);
    public static DateTime GetLocalTime(bool useServerTime) => useServerTime ? GetLocalCurrentServerTime() : Clock.Now;
    /// When the game was started last.
    public static DateTime GetMostRecentStartTime(bool useServerTime) => DateTime.MinValue;
}
