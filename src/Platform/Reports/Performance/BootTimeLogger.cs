using System.Globalization;
using KestromPlatform.AnalyticsBase;

namespace KestromModule.CommonLog;

/// <summary>Tells how long the game took to its first page. A player who has not agreed to anything yet is not measured.</summary>
public static class BootTimeLogger
{
    sealed class State { public bool HasEnteredFirstScene; }

    /// <summary>Called before the first scene.</summary>
    /// <param name="listen">Has the action called for each page that was entered.</param>
    public static void RegisterEvent(Action<Action> listen)
    {
        if (!Platform.IsTOSAgreed) return;
        Debugger.Verbose("BootTimeLogger.RegisterEvent");
        listen(OnDidEnter);
    }

    static void OnDidEnter()
    {
        var my = Run.Get<State>();
        if (my.HasEnteredFirstScene) return;
        my.HasEnteredFirstScene = true;
        var (sinceStart, ofSession) = ((float)Clock.RealSeconds, Profile.ElapseTime);
        Debugger.Verbose($"BootTimeLogger.OnDidEnter: {sinceStart}, {ofSession}");
        AnalyticsHelper.LogEvent("BootTime", sinceStart.ToString(CultureInfo.InvariantCulture), ofSession.ToString(CultureInfo.InvariantCulture));
        SettingsStore.SetFloat("boottime", sinceStart);
    }
}
