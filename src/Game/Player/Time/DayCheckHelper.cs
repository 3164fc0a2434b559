namespace Utility;

/// <summary>Notices a new day, by the device's clock and by the server's, and a change of the network.</summary>
public static class DayCheckHelper
{
    sealed class State
    {
        public Action? DayChanged;
        public Action<bool>? NetworkChanged;
        public double? LastUpdate;
        public bool? NetworkOk;
    }

    static State My => Run.Get<State>();

    public static event Action onDayChanged { add => My.DayChanged += value; remove => My.DayChanged -= value; }
    public static event Action<bool> OnNetworkChanged { add => My.NetworkChanged += value; remove => My.NetworkChanged -= value; }

    public static DateTime LastDateCheck
    {
        get => DatePrefsHelper.GetSavedDateTime("LAST_DATE_CHECK_KEY", DateTime.MinValue);
        set => DatePrefsHelper.SetDateTime("LAST_DATE_CHECK_KEY", value);
    }

    public static DateTime LastServerDateCheck
    {
        get => DatePrefsHelper.GetSavedDateTime("LAST_SERVER_DATE_CHECK_KEY", DateTime.MinValue);
        set => DatePrefsHelper.SetDateTime("LAST_SERVER_DATE_CHECK_KEY", value);
    }

    /// <summary>May be called often; looks once a second.</summary>
    public static void Check()
    {
        if (!PlayerServices.HaveStarted || Frame.Time - My.LastUpdate < 1) return;
        My.LastUpdate = Frame.Time;
        CheckNetwork(Device.Info.Reach != Reach.None);
        CheckDay();
        CheckServerDay();
    }

    static void CheckNetwork(bool isOk)
    {
        var before = My.NetworkOk;
        My.NetworkOk = isOk;
        if (before is { } known && known != isOk) My.NetworkChanged?.Invoke(isOk);
    }

    static void CheckDay()
    {
        var today = Clock.Now.Date;
        if (LastDateCheck >= today) return;
        Debugger.Verbose("<color=lime>Day Changed</color>");
        LastDateCheck = today;
        My.DayChanged?.Invoke();
    }

    static void CheckServerDay()
    {
        var today = ServerTimeManager.GetUtcCurrentServerTime().Date;
        if (LastServerDateCheck >= today) return;
        Debugger.Verbose("<color=lime>Server Day Changed</color>");
        LastServerDateCheck = today;
        My.DayChanged?.Invoke();
    }
}
