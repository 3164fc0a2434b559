/*
 * Connects analytics with the life of the app: consent, versions, device token, pause and quit.
 * BindEvents subscribes the handlers and has to run once, since a second call would double them.
 * Pausing ends a session and writes its counters; coming back or quitting sends the events that
 * other threads have queued.
 */
using System.Globalization;
using KestromPlatform.Core;
using Pexmora.Native;

namespace KestromPlatform.AnalyticsBase;

// What the platform layer tells.
public sealed partial class AnalyticsManager
{
    /// <summary>
    /// Tells OnQuitting that the pause has already ended the session, so that it isn't counted
    /// twice.
    /// </summary>
    bool isApplicationPaused;

    /// <summary>Before the first scene.</summary>
    public void BindEvents()
    {
        BackupHandler.BindEvents();
        Platform.InitBAAS += () =>
        {
            SetUserProperty(Constants.VID, Profile.VID);
            SetVersions();
        };
        Profile.OnSetPrefix += SetVersions;
        Platform.OnChangeConsentAgree += OnChangeConsentAgree;
        Platform.OnCompleteInitialize += OnCompleteInitializeEvent;
        FirebaseInitializer.OnTokenReceived += (_, token) =>
            LogEvent("devicetoken", ANALYTICS_TYPE.VANTH | ANALYTICS_TYPE.FIREBASE, new EventParameters().SetValues(SplitStrByPartLen(token, PieceLength)));
    }

    public void OnFocusChanged(bool focused) { }

    public void OnPauseChanged(bool paused)
    {
        isApplicationPaused = paused;
        if (paused) OnEndSession();
        else RestoreSavedAnalyticsInfos();
    }

    public void OnQuitting()
    {
        if (!isApplicationPaused) OnEndSession();
        // There will be no return after which they could be sent.
        RestoreSavedAnalyticsInfos();
    }

    void SetVersions()
    {
        SetUserProperty(Constants.IV, Profile.InstallVersion + Profile.InstallPrefix);
        SetUserProperty(Constants.V, Profile.CurrentVersion + Profile.Prefix);
    }

    void OnChangeConsentAgree(Platform.CONSENT type, bool isAgreed)
    {
        // The property and the event both pass the manager's consent check, so where consent is
        // needed and the terms aren't agreed neither goes out.
        SetUserProperty(type == Platform.CONSENT.TOS_Agreed ? Constants.AGREED_TOS : Constants.AGREED_AD_TARGETING, isAgreed.ToString());
        LogValues(type.ToString(), isAgreed ? 1 : 0);
    }

    Task OnCompleteInitializeEvent(IProgress<float>? progress)
    {
        var watch = new RealWatch();
        // The native call is made on Android alone, and the event goes out when init answers
        // false.
        if (ApplicationUtil.IsRuntimeAndroid && !Phone.New(AndroidPlugin.Name).Call<bool>("init")) LogValues("TS_AsycTaskNotExist", "", "");
        Debugger.Verbose($"AnalyticsManager.OnCompleteInitializeEvent: END {watch.Elapsed}");
        progress?.Report(1);
        return Task.CompletedTask;
    }

    void OnEndSession()
    {
        // Without a real collector the counters stay as they are; a sender of type NONE doesn't
        // count as one.
        if (!IsCollecting) return;
        Debugger.Verbose("AnalyticsManager.OnEndSession");
        // Reading it adds the session that ends here.
        var played = Profile.AccumSessionTime;
        Profile.AccumSessionTime = played;
        Profile.AccumSessionCount++;
        Profile.DailySessionCount++;
        LogValues(Constants.SESSION_EVENT, Profile.ElapseTime, Profile.DailySessionTime, Profile.UsedMemory, Profile.FPS, Frame.Rate,
            Device.Info.MemoryMegabytes.ToString(CultureInfo.InvariantCulture));
        // Takes the count after the increment above, so the session that ends here is in it.
        ActionEventManager.SetValue(Constants.AEO_Events.SESSION, Profile.DailySessionCount);
    }
}
