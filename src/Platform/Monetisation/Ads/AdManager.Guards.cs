/*
 * Holds the settings of AdsChecker, which reports on how long an ad takes, and AdsKiller, which
 * closes one after a wait. The public methods only store settings; ArmChecker and ReserveKiller
 * apply them when an ad is about to be shown. Checker limits are in milliseconds, the killer's
 * wait in seconds.
 */
using KestromPlatform.AnalyticsBase;
using KestromPlatform.Promotion;

namespace Pexmora.Promotion;

// Two guards against ads that do not let the player go. Both are off unless the game asks for them.
public sealed partial class AdManager
{
    bool useAdsChecker, useAdsKiller;
    int adsKillerWaitSeconds = 60;
    long adsCheckerInterstitialLimit = 30000, adsCheckerVideoLimit = 60000;

    public void SetUseAdsChecker(bool use, string? description = null)
    {
        useAdsChecker = use;
        if (description != null) AdsChecker.SetDescription(description);
    }

    /// <summary>For the next ad.</summary>
    public void ReserveKillAds(int waitSeconds = 60) => (useAdsKiller, adsKillerWaitSeconds) = (true, waitSeconds);

    public void SetAdsCheckerInterstitialLimit(long ms)
    {
        if (IsLimit(ms, nameof(SetAdsCheckerInterstitialLimit))) adsCheckerInterstitialLimit = ms;
    }

    public void SetAdsCheckerVideoLimit(long ms)
    {
        if (IsLimit(ms, nameof(SetAdsCheckerVideoLimit))) adsCheckerVideoLimit = ms;
    }

    /// <summary>
    /// Zero and negative limits are logged and refused, so the previous limit stays in force.
    /// </summary>
    static bool IsLimit(long ms, string who)
    {
        if (ms <= 0) Debugger.Error($"[promotion-base] AdManager :: {who} : wrong parameter. ms is must greater than 0");
        return ms > 0;
    }

    void ArmChecker(AdType type, string zone, Func<string> network, long limit)
    {
        if (!useAdsChecker) return;
        AdsChecker.Ready();
        AdsChecker.SetDurationLimit(limit);
        // The network's name is asked for when the alert comes, not when the checker is armed.
        AdsChecker.SetAlertCallback(ok => AnalyticsHelper.LogEvent("AdsChecker", $"{ok}", $"{type}", zone, network()));
    }

    void ReserveKiller(Action close)
    {
        if (!useAdsKiller) return;
        AdsKiller.ReserveKillAds(adsKillerWaitSeconds, () =>
        {
            // Cleared before closing, so that a reservation made by the caller's close handler
            // isn't wiped out.
            useAdsKiller = false;
            close();
        });
    }
}
