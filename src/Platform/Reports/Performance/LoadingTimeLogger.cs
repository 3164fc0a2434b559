using KestromModule.Core;
using KestromPlatform.AnalyticsBase;
using KestromPlatform.Base;

namespace KestromModule.CommonLog;

/// <summary>Counts this run, and tells how long it took to a moment that the game names, unless the player was away meanwhile.</summary>
public sealed class LoadingTimeLogger : IApplicationEventListener
{
    readonly int totalRun, dailyRun;
    bool hasBeenPaused, hasBeenSent;

    public LoadingTimeLogger()
    {
        var total = new IntPrefs("LOADING_TIME_LOGGER_TOTAL_RUN_COUNT");
        totalRun = total.Get() + 1;
        total.Set(totalRun);
        dailyRun = new DailyOrder("LOADING_TIME_LOGGER_DAILY_RUN_COUNT", "LOADING_TIME_LOGGER_SEND_DATE").Next();
        ApplicationEventHelper.AddListener(this);
    }

    public int callbackOrder => 0;

    public void SendLog()
    {
        Debugger.Log($"KestromModule.CommonLog.LoadingTimeLogger.SendLog:: hasBeenPaused : {hasBeenPaused}, hasBeenSent : {hasBeenSent}");
        if (hasBeenPaused || hasBeenSent) return;
        hasBeenSent = true;
        AnalyticsHelper.LogEvent("Loadingtime", totalRun, dailyRun, (float)Clock.RealSeconds);
    }

    public void OnFocusChanged(bool focused) { }
    public void OnPauseChanged(bool paused) => hasBeenPaused |= paused;
    public void OnQuitting() { }
}
