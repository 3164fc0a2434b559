using KestromPlatform.AnalyticsBase;
using KestromPlatform.Core;

namespace KestromModule.PexoConsent;

// Whether the player may be followed through other apps: the phone itself asks.
public sealed partial class PexoConsentBehaviour
{
    /// <summary>Older systems do not ask.</summary>
    static readonly Version ATTVersion = new(14, 5);

    public static bool CanShowATT => ApplicationUtil.IsIOS && !IsGdprRejected && IsSystemNewEnough();

    public void BeginATT(Action? callback)
    {
        _callback = callback;
        ScreenLock.Lock();
        try
        {
            if (CanShowATT)
            {
                TrackingAuthorization.OnAuthorizationRequestDone += OnAuthorizationRequestDone;
                Open<ATTHelper>().Begin();
                return;
            }
            Log.Plain("ATT.BeginATT::Could not use ATT");
            FinishConsent();
        }
        catch
        {
            TrackingAuthorization.OnAuthorizationRequestDone -= OnAuthorizationRequestDone;
            ScreenLock.Unlock();
            CloseWindow();
            throw;
        }
    }

    /// <summary>On whatever thread the phone answers.</summary>
    void OnAuthorizationRequestDone(AuthorizationStatus status) => TaskManager.ExecuteOnMainThread(() =>
    {
        TrackingAuthorization.OnAuthorizationRequestDone -= OnAuthorizationRequestDone;
        try
        {
            AnalyticsHelper.LogEvent("att_agree", $"{status}".ToLowerInvariant());
            Pexmora.Platform.SetATTAgree(status == AuthorizationStatus.AUTHORIZED);
        }
        finally { FinishConsent(); }
    });

    static bool IsSystemNewEnough()
    {
        // "iOS 17.2", "iOS 18"
        var number = Device.Info.OsVersion.Split(' ')[^1];
        var current = Version.TryParse(number.Contains('.') ? number : number + ".0", out var version) ? version : new Version();
        Log.Plain($"ATT.Begin : CanShowATT:: currentiOSVersion: {current}, ATTVersion: {ATTVersion}");
        Log.Plain($"ATT.Begin : Current authorization status: {TrackingAuthorization.Status}");
        return current >= ATTVersion;
    }
}
