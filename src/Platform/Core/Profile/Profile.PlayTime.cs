using System.Globalization;

namespace Pexmora;

// How long and how often the player plays. A session lasts from coming to the game until leaving it; days are those of universal time.
public static partial class Profile
{
    const int MostSamples = 120;

    sealed partial class State
    {
        public double SessionStartTime, ExtraDailySessionTime;
        public readonly Queue<float> FpsHistory = new();
    }

    static string Today => Clock.UtcNow.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    /// <summary>Seconds of this session.</summary>
    public static float ElapseTime => (float)(Frame.Time - My.SessionStartTime);

    /// <summary>Seconds of this day. Reading it also stores it.</summary>
    public static float DailySessionTime
    {
        get
        {
            var isSameDay = SettingsStore.GetString("DailySessionDate") == Today && SettingsStore.Has("DailySessionTime");
            var total = isSameDay ? SettingsStore.GetFloat("DailySessionTime") + (float)(Frame.Time - My.ExtraDailySessionTime) : ElapseTime;
            SettingsStore.SetString("DailySessionDate", Today);
            Keep("DailySessionTime", total);
            UpdateExtraDailySessionTime();
            return total;
        }
    }

    /// <summary>Sessions that ended on this day.</summary>
    public static int DailySessionCount
    {
        get
        {
            if (SettingsStore.GetString("DailySessionCountDate") == Today) return SettingsStore.GetInt("DailySessionCount");
            SettingsStore.SetString("DailySessionCountDate", Today);
            return Keep("DailySessionCount", 0);
        }
        set => Keep("DailySessionCount", value);
    }

    /// <summary>Of all sessions, this one included.</summary>
    public static float AccumSessionTime { get => SettingsStore.GetFloat("AccumSessionTime") + ElapseTime; set => Keep("AccumSessionTime", value); }
    public static int AccumSessionCount { get => SettingsStore.GetInt("AccumSessionCount"); set => Keep("AccumSessionCount", value); }

    /// <summary>Megabytes.</summary>
    public static float UsedMemory => NativeInterface.GetUsedMemoryByMegabytes();
    /// <summary>Frames a second of late; 0 before any were counted.</summary>
    public static float FPS => My.FpsHistory.Count == 0 ? 0 : My.FpsHistory.Average();

    public static void UpdateSessionStartTime() => My.SessionStartTime = Frame.Time;
    public static void UpdateExtraDailySessionTime() => My.ExtraDailySessionTime = Frame.Time;

    public static void UpdateFPSHistory(float fps)
    {
        My.FpsHistory.Enqueue(fps);
        if (My.FpsHistory.Count > MostSamples) My.FpsHistory.Dequeue();
    }

    internal static int Keep(string key, int value)
    {
        SettingsStore.SetInt(key, value);
        SettingsStore.Save();
        return value;
    }

    internal static void Keep(string key, float value)
    {
        SettingsStore.SetFloat(key, value);
        SettingsStore.Save();
    }
}
