using System.Globalization;
using KestromModule.Network;
using KestromModule.TimeUtility;

namespace Fennoway.Game;

/// <summary>The clock by which the game judges days, weeks and timers: the server's, which the player cannot move. It also remembers the
/// latest start of the game, so that a clock that was set back is noticed.</summary>
public sealed class ServerTimeManager : Component
{
    const string StartTimeKey = "MOST_RECENT_START_SERVER_TIME";
    const string GapKey = "GAP_TOTAL_SECONDS";
    const DateTimeStyles Universal = DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal;

    sealed class State
    {
        public DateTime mostRecentStartServerTime, mostRecentStartLocalTime;
        public double gapTotalSeconds;
        public bool isSuccessServerTime;
    }

    Task? serverTimeRoutine;
    bool isWaitingForServer;

    static State My => Run.Get<State>();

    /// <summary>What the server answered; before, the device's universal time.</summary>
    public DateTime serverDate { get; private set; } = Clock.UtcNow;
    /// <summary>How far the device's clock was behind the server's when it was asked last.</summary>
    public static double gapTotalSeconds => My.gapTotalSeconds;
    public static bool CanUseServerTime => Device.Info.Reach != Reach.None && My.isSuccessServerTime;

    /// <summary>False where there is one already.</summary>
    public static bool Initialize(Node node)
    {
        if (node.Get<ServerTimeManager>() != null) return false;
        node.Add<ServerTimeManager>();
        return true;
    }

    public static DateTime GetUtcCurrentServerTime() => ClientTime.GetClientTime();
    public static DateTime GetLocalCurrentServerTime() => ClientTime.GetLocalTime();
    public static DateTime GetUtcTime(bool useServerTime) => useServerTime ? GetUtcCurrentServerTime() : Clock.UtcNow;
    public static DateTime GetLocalTime(bool useServerTime) => useServerTime ? GetLocalCurrentServerTime() : Clock.Now;

    /// <summary>When the game was started last, by either clock.</summary>
    public static DateTime GetMostRecentStartTime(bool useServerTime) =>
        useServerTime ? My.mostRecentStartServerTime : My.mostRecentStartLocalTime;

    public static void SetMostRecentStartServerTime(DateTime time)
    {
        if (!ServerTime.Instance.IsValidServerTime) return;
        My.mostRecentStartServerTime = time;
        DatePrefsHelper.SetDateTime(StartTimeKey, time);
    }

    protected override void WhenCreated()
    {
        My.mostRecentStartLocalTime = Clock.UtcNow;
        My.mostRecentStartServerTime = DatePrefsHelper.GetSavedDateTime(StartTimeKey, DateTime.MinValue);
    }

    protected override void WhenStarted() => Begin();

    protected override void WhenPaused(bool paused)
    {
        if (!paused) Begin();
    }

    void Begin()
    {
        if (serverTimeRoutine == null) (serverTimeRoutine = FetchServerTime()).Forget();
        if (!isWaitingForServer) UpdateMostRecentStart().Forget();
    }

    async Task UpdateMostRecentStart()
    {
        isWaitingForServer = true;
        try { await Frame.Until(() => ServerTime.Instance.IsValidServerTime); }
        finally { isWaitingForServer = false; }
        SetMostRecentStartServerTime(GetUtcCurrentServerTime());
        Utility.TimerManager.UpdateCachedTimersStartTime();
    }

    async Task FetchServerTime()
    {
        var (error, text) = TimeAddress.Service == "" ? (new WebRequestError { isNetworkError = true }, null) : await WebRequestHelper.Get(TimeAddress.Service, 5);
        if (error.isNetworkError || error.isHttpError)
        {
            (My.isSuccessServerTime, My.gapTotalSeconds) = (false, SettingsStore.GetFloat(GapKey));
            return;
        }
        if (!DateTime.TryParseExact(text, "yyyyMMddHHmmss", CultureInfo.InvariantCulture, Universal, out var time))
        {
            Debugger.Error("ServerTimeManager.FetchServerTime: the answer is no time");
            return;
        }
        serverDate = time;
        My.gapTotalSeconds = (time - Clock.UtcNow).TotalSeconds;
        SettingsStore.SetFloat(GapKey, (float)My.gapTotalSeconds);
        SettingsStore.Save();
        My.isSuccessServerTime = true;
    }
}
