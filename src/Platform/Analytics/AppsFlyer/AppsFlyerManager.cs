/*
 * Starts the attribution kit while Instance is unset, and keeps that instance as the sign that it
 * runs. The constructor only subscribes handlers; Initialize then waits a frame, checks consent,
 * starts the kit, publishes Instance and raises OnAfterInitialize, which brings the retention
 * events. AnalyticsAppsflyerSender looks at Instance to decide whether its queue may go out.
 * Without consent Initialize ends quietly and has to be called again later.
 */
using KestromPlatform.AnalyticsBase;
using KestromPlatform.Core;

/// <summary>Starts the attribution kit where the player lets it, and stops it when they take that back.</summary>
public sealed class AppsFlyerManager : IModuleContext
{
    sealed class State
    {
        public AppsFlyerManager? Instance;
        public event Action? AfterInitialize;
        public void TellStart() => AfterInitialize?.Invoke();
    }

    static readonly int[] ReportedDays = [1, 2, 3, 7, 14, 28];

    static State My => Run.Get<State>();

    public AppsFlyerManager()
    {
        OnAfterInitialize += LogAFRetentionEvent;
        // Before the kit has started there is no Instance, so a change of consent does nothing
        // here.
        Platform.OnChangeConsentAgree += (_, isAgreed) => Instance?.TrackingONOFF(turnOff: !isAgreed);
        FirebaseInitializer.OnTokenReceived += (_, token) => Attribution.UninstallToken = token;
    }

    /// <summary>The kit runs.</summary>
    public static event Action OnAfterInitialize { add => My.AfterInitialize += value; remove => My.AfterInitialize -= value; }

    /// <summary>None until the kit was started.</summary>
    public static AppsFlyerManager? Instance => My.Instance;

    public void Initialize() => InitializeAsync().Forget();

    /// <summary>What the player has switched off stays off until the next start.</summary>
    public void TrackingONOFF(bool turnOff)
    {
        if (turnOff) Attribution.Stop();
        Debugger.Verbose(turnOff ? "AppsFlyer off" : "AppsFlyer on");
    }

    /// <summary>By which the store knows the game.</summary>
    public static string GetAppId(ConfigurationTable table) =>
        table.storeType is PlatformContext.StoreType.AppleStore or PlatformContext.StoreType.WindowsStore ? table.storekey : table.bundle;

    async Task InitializeAsync()
    {
        await Frame.Next();
        // Checked after the wait, with no await between here and setting Instance, so two calls of
        // Initialize in one frame start the kit once.
        if (AnalyticsManager.IsConsentMissing || Instance != null) return;
        Debugger.Verbose("AppsFlyer::Initialize()");
        var table = PlatformContext.ConfigurationTable;
        Attribution.Start(table.appsflyer_appid, GetAppId(table), KeepCampaign);
        // Must come before TellStart, since the retention handler logs through a sender that holds
        // everything back while Instance is null. The property is set in between so that those
        // events carry af_id.
        My.Instance = this;
        AnalyticsHelper.SetUserProperty("af_id", Attribution.DeviceId);
        My.TellStart();
    }

    /// <summary>What has brought the player here.</summary>
    static void KeepCampaign(IReadOnlyDictionary<string, string?> found) => SettingsStore.Together(() =>
    {
        Debugger.Verbose("didReceiveConversionData");
        // A name that is absent leaves the stored value alone; one that is there with null empties
        // it.
        if (found.TryGetValue("campaign", out var campaign)) Profile.Campaign = campaign ?? "";
        if (found.TryGetValue("af_siteid", out var site)) Profile.AFSiteID = site ?? "";
        if (found.TryGetValue("media_source", out var source)) Profile.MediaSource = source ?? "";
        if (found.TryGetValue("af_keywords", out var keywords)) Profile.AFKeywords = keywords ?? "";
    });

    /// <summary>Who still plays after so many days.</summary>
    static void LogAFRetentionEvent()
    {
        // Whole days, cut down: 50 hours after the install give 2 and report af_d2 and d2, 100
        // hours give 4 and report nothing.
        var days = (Clock.Now - Profile.InstallTime).Days;
        Debugger.Verbose($"AnalyticsHelper dx sent{days}");
        if (!ReportedDays.Contains(days)) return;
        AnalyticsHelper.LogEvent($"af_d{days}", ANALYTICS_TYPE.APPSFLYER, new EventParameters().Add($"af_d{days}", "1"));
        AnalyticsHelper.LogEvent($"d{days}", "1");
    }
}
