namespace Fennoway.Engine;

/// <summary>The device's clock: what the game asks instead of the platform's, so that a test can live through a year.</summary>
public static class Clock
{
    internal sealed class State
    {
        readonly double started = Uptime.Seconds;
        /// <summary>A stepped clock moves only with the host's frames.</summary>
        public bool Stepped;
        public DateTime SteppedUtc = new(2026, 1, 5, 12, 0, 0, DateTimeKind.Utc);
        public double SteppedSeconds;
        public TimeSpan Jump;
        public TimeZoneInfo Zone = TimeZoneInfo.Local;

        public void Step(double seconds)
        {
            SteppedSeconds += seconds;
            SteppedUtc += TimeSpan.FromSeconds(seconds);
        }

        public double Seconds => Stepped ? SteppedSeconds : Uptime.Seconds - started;
    }

    static State My => Run.Get<State>();

    public static DateTime UtcNow => (My.Stepped ? My.SteppedUtc : DateTime.UtcNow) + My.Jump;
    public static DateTime Now => TimeZoneInfo.ConvertTimeFromUtc(UtcNow, Zone);
    public static TimeZoneInfo Zone { get => My.Zone; set => My.Zone = value; }

    /// <summary>An hour that the clock skips in spring counts as the one after it.</summary>
    public static DateTime ToUniversal(DateTime local)
    {
        local = DateTime.SpecifyKind(local, DateTimeKind.Unspecified);
        return TimeZoneInfo.ConvertTimeToUtc(Zone.IsInvalidTime(local) ? local.AddHours(1) : local, Zone);
    }

    /// <summary>Real seconds since the run began, asleep or awake; a change of the device's date does not move them.</summary>
    public static double RealSeconds => My.Seconds;

    /// <summary>Sets the device's date, as a player can do; real seconds go on.</summary>
    public static void SetDate(DateTime utc) => My.Jump += utc - UtcNow;
}
