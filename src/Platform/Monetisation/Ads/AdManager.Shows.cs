/*
 * Shows interstitials and reward videos and gives the caller a single result. Each show checks
 * whether it is possible, locks the screen through Begin, arms the two guards and hands the unit
 * two callbacks: Tell when the ad appears and a local Close when it ends. The network and the
 * killer both end in Close, where the lock decides which report counts. End then tells the caller,
 * updates the pacing and raises OnClosed. A return from the background may start an interstitial
 * by the same path.
 */
using KestromPlatform.AnalyticsBase;
using KestromPlatform.Core;
using Counters = KestromPlatform.AnalyticsBase.Constants.AEO_Events;

namespace Pexmora.Promotion;

// Ads that fill the screen: from the lock to the one answer that the caller hears.
public sealed partial class AdManager
{
    /// <summary>Whoever has watched so long gets the reward, even if they close the video themselves.</summary>
    const double LongEnough = 30;

    double videoStart;

    /// <summary>Leaving the video costs nothing any more.</summary>
    public bool IsRewardSure => Clock.RealSeconds - videoStart >= LongEnough;

    /// <param name="onClose">Hears one result, however often the network reports.</param>
    public void ShowInterstitial(string zone, bool isEnter, Action<Interstitial.Result>? onClose = null)
    {
        TellIfMissing(zone, "ShowInterstitial zone");
        if (!IsPossibleToShowInterstitial(zone, isEnter))
        {
            // The refusal comes a frame later, so the caller never hears it inside its own call.
            CallbackNextFrame(onClose, Interstitial.Result.NOT_POSSIBLE_TO_SHOW);
            return;
        }
        var (unit, screen) = (InterstitialInst!, Begin(AdType.INTERSTITIAL));
        VideoAdShown = false;
        ArmChecker(AdType.INTERSTITIAL, zone, unit.GetNetworkAdapterName, adsCheckerInterstitialLimit);
        ReserveKiller(() => Close(Interstitial.Result.CLOSED));
        // The screen is locked since Begin, so this second passes under the lock.
        TaskManager.DoSecondsAfter(() =>
        {
            Debugger.Log("Called AdManager:ShowInterstitialAd");
            unit.Show(zone, () => Tell(AdType.INTERSTITIAL), Close);
        }, 1);

        void Close(Interstitial.Result result)
        {
            // Open answers false once the screen has been released, which drops a second report
            // from the network or the killer.
            if (!screen.Open()) return;
            // Only an ad that was clicked or closed counts for the event; failures still reach the
            // caller through End.
            if (result is Interstitial.Result.CLICKED or Interstitial.Result.CLOSED) ActionEventManager.AddValue(Counters.INTERSTITIAL, 1);
            End(AdType.INTERSTITIAL, onClose, result);
        }
    }

    /// <param name="onClose">Hears one result, however often the network reports.</param>
    public void ShowVideo(string zone, Action<Video.Result>? onClose)
    {
        TellIfMissing(zone, "ShowVideo zone");
        TellIfMissing(onClose, "ShowVideo onClose");
        if (!IsPossibleToShowVideo())
        {
            CallbackNextFrame(onClose, Video.Result.NOT_POSSIBLE_TO_SHOW);
            return;
        }
        // The field serves IsRewardSure, while the local copy ties Close to the start of this very
        // video.
        var (unit, screen, start) = (VideoInst!, Begin(AdType.VIDEO), videoStart = Clock.RealSeconds);
        ArmChecker(AdType.VIDEO, zone, unit.GetNetworkAdapterName, adsCheckerVideoLimit);
        // A video that the killer ends counts as complete, so the player doesn't lose the reward
        // to a stuck ad.
        ReserveKiller(() => Close(Video.Result.COMPLETE_SHOW));
        Debugger.Log("Called AdManager:ShowVideoAd");
        unit.Show(zone, () => Tell(AdType.VIDEO), Close);

        void Close(Video.Result result)
        {
            if (!screen.Open()) return;
            AdManagerVideoClosedCallbackSafeResolver.SetResolved();
            // Cancelled after 31 seconds, the result becomes COMPLETE_SHOW; after 12 it stays
            // USER_CANCELED. The change has to come before the count and End, which both use the
            // result.
            if (result == Video.Result.USER_CANCELED && Clock.RealSeconds - start >= LongEnough)
            {
                AnalyticsHelper.LogEvent("UserCanceledRewardAds", "USER_CANCELED", "VIDEO", zone, unit.GetNetworkAdapterName());
                result = Video.Result.COMPLETE_SHOW;
            }
            if (result == Video.Result.COMPLETE_SHOW) ActionEventManager.AddValue(Counters.VIDEO, 1);
            End(AdType.VIDEO, onClose, result, wasSeen: result != Video.Result.LOAD_TIMEOUT);
        }
    }

    AdScreen Begin(AdType type)
    {
        // Listeners run before the screen is locked.
        OnPrevShow?.Invoke(type);
        return new AdScreen(My.LockScreen(PlatformContext.Instance?.appDisplayName ?? ""));
    }

    static string NameOf(AdType type) => type == AdType.VIDEO ? "ShowVideoAd" : "ShowInterstitialAd";

    void Tell(AdType type)
    {
        Debugger.Log($"Called AdManager:{NameOf(type)}.ShownCallback");
        if (type == AdType.INTERSTITIAL) InterstitialAdShown = true;
        OnShown?.Invoke(type);
    }

    /// <summary>The pause until the next ad begins anew, unless there was none to see.</summary>
    void End<T>(AdType type, Action<T>? onClose, T result, bool wasSeen = true)
    {
        Debugger.Log($"Called AdManager:{NameOf(type)}.CloseCallback" + (wasSeen ? "" : " [RestrictedAds]  Skipped because LoadTimeout"));
        try
        {
            // The caller's handler runs while the count and the time of the last ad are still the
            // old ones. If it throws, the finally block still updates them and raises OnClosed, so
            // listeners aren't left waiting.
            onClose?.Invoke(result);
        }
        finally
        {
            // A video that timed out while loading was never seen, so it neither counts nor delays
            // the next interstitial.
            if (wasSeen) (ImpressionCount, LastDisplayTime) = (ImpressionCount + 1, Clock.RealSeconds);
            OnClosed?.Invoke(type);
        }
    }

    static void CallbackNextFrame<T>(Action<T>? callback, T param)
    {
        if (callback != null) TaskManager.DoNextFrame(() => callback(param));
    }

    /// <summary>Comes only where the zones name it, and not to who was away for a video.</summary>
    void OnEnterFromApplicationPauseEvent()
    {
        Debugger.Log("Admanager.OnEnterFromApplicationPauseEvent");
        if (!ApplicationUtil.IsRuntimeGoogleStore && !ApplicationUtil.IsRuntimeAppleStore && !ApplicationUtil.IsRuntimeAmazonStore)
        {
            // Nothing is wrong with a desktop: it has no such store.
            Debugger.Assert(Device.Info.Kind == DeviceKind.Desktop, "AdManager.OnEnterFromApplicationPauseEvent not supported Storetype");
            Debugger.Log("Admanager.OnEnterFromApplicationPauseEvent resume interstitial not available");
            return;
        }
        // The show waits a frame and goes through the usual checks, so pacing can still refuse it.
        if (IsThere(Instance, "OnEnterFromApplicationPauseEvent Instance") && !VideoAdShown)
            TaskManager.DoNextFrame(() => ShowInterstitial("resume", isEnter: true));
        // The flag excuses a single return; the next one may bring an ad again.
        VideoAdShown = false;
    }
}
