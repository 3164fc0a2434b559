/*
 * Decides whether a video or an interstitial may be shown now. Videos depend only on the device's
 * status, the configuration and the unit, so they remain possible while Running is false.
 * Interstitials must also pass the skip flag, the skip time and the interval of their zone.
 * WhyNoInterstitial returns the reason for a refusal, or null when nothing stands in the way.
 */
namespace Pexmora.Promotion;

// When an ad may come.
public sealed partial class AdManager
{
    bool skipInterstitial;
    double timeOfEndSkip;

    /// <summary>None the next time one could come.</summary>
    public void SkipInterstitialOnce() => skipInterstitial = true;

    /// <summary>None between levels for so many real seconds, or for longer if that was asked for before.</summary>
    public void SkipInterstitial(float seconds = 20)
    {
        Debugger.Log(FormattableString.Invariant($"AdManager.SkipInterstitialForSeconds : {seconds}"));
        // With a skip until second 120, a call at 105 for 5 seconds would end at 110, so 120
        // stays.
        timeOfEndSkip = Math.Max(timeOfEndSkip, Clock.RealSeconds + seconds);
    }

    public bool IsPossibleToShowVideo()
    {
        if (AdAllowedStatus == AdAllowedType.PROHIBITED || Config == null) return false;
        // Nothing is loaded ahead on a RESTRICTED device, so there an unloaded video still counts
        // as possible.
        if (VideoInst != null) return AdAllowedStatus == AdAllowedType.RESTRICTED || VideoInst.IsLoaded();
        Debugger.Log("AdManager.IsPossibleToShowVideo video instance is null");
        return false;
    }

    /// <param name="zone">Which popup or moment asks.</param>
    /// <param name="isEnter">Whether it opens or closes.</param>
    public bool IsPossibleToShowInterstitial(string zone, bool isEnter)
    {
        if (AdAllowedStatus == AdAllowedType.PROHIBITED) return false;
        if (WhyNoInterstitial(zone, isEnter) is not { } reason) return true;
        Debugger.Log(reason);
        return false;
    }

    string? WhyNoInterstitial(string zone, bool isEnter)
    {
        if (!Running) return "AdManager.IsPossibleToShowInterstitial Running is false";
        if (skipInterstitial)
        {
            // Asking is enough to use up the skip, even if no show follows. While Running is false
            // the flag isn't reached and stays set.
            skipInterstitial = false;
            return "Flag skipInterstitial is true.";
        }
        if (!useInterstitial) return "AdManager.IsPossibleToShowInterstitial useInterstitial is false";
        if (!IsThere(InterstitialInst, "IsPossibleToShowInterstitial InterstitialInst"))
            return "AdManager.IsPossibleToShowInterstitial interstitial instance is null";
        TellIfMissing(Config, "IsPossibleToShowInterstitial configuration");
        if (IsTimeToShow(zone, isEnter) == null) return $"AdManager.IsPossibleToShowInterstitial({zone}, {isEnter}) not time to show";
        return AdAllowedStatus == AdAllowedType.RESTRICTED || InterstitialInst.IsLoaded(zone)
            ? null
            : $"AdManager.IsPossibleToShowInterstitial({zone}, {isEnter}) not loaded";
    }

    InterstitialZone? IsTimeToShow(string zoneName, bool isEnter)
    {
        TellIfMissing(zoneName, "IsTimeToShow zoneName");
        if (timeOfEndSkip > Clock.RealSeconds) return null;
        if (Config?.GetZoneByCondition(zoneName, isEnter) is not { } zone)
        {
            Debugger.Log($"AdManager.IsTimeToShow no zone({zoneName},{isEnter}) matched. ");
            return null;
        }
        // After an ad at second 100 with an interval of 60, a question at 130 leaves 30 and is
        // refused. At exactly 160 the rest is 0, which is still refused; any later moment passes.
        var left = lastDisplayTime + zone.Interval - Clock.RealSeconds;
        if (left < 0) return zone;
        Debugger.Log(FormattableString.Invariant($"AdManager.IsIntervalPassed fail. {zone.Name} Wait for more {left} seconds"));
        return null;
    }
}
