/*
 * Takes the revenue event of each kind of ad, remembers its data as the latest of that kind, and
 * passes it down one common path. That path drops amounts out of range, moves to the main thread,
 * and tells the attribution service, the analytics event and the player's running totals.
 * MaxInterstitialImpl reads the remembered data to name the network of an ad that has closed.
 */
using System.Globalization;
using KestromPlatform.AnalyticsBase;

namespace Pexmora.Promotion;

/// <summary>Reports what each ad has earned.</summary>
public static class MaxILRD
{
    const string TAG = "MaxPexmora";

    sealed class State { public AdInfo? Banner, Interstitial, Video; }

    static State My => Run.Get<State>();

    // The latest of each kind.
    public static AdInfo? LastBannerImpressionData => My.Banner;
    public static AdInfo? LastInterstitialImpressionData => My.Interstitial;
    public static AdInfo? LastVideoImpressionData => My.Video;

    /// <summary>
    /// The data is stored while the argument is evaluated, so it is kept even when the amount is
    /// then cut.
    /// </summary>
    public static void OnInterstitialRevenuePaid(string adUnitId, AdInfo adInfo) =>
        OnAdRevenuePaidEvent(AdManager.AdType.INTERSTITIAL, adUnitId, My.Interstitial = adInfo);

    public static void OnVideoRevenuePaid(string adUnitId, AdInfo adInfo) =>
        OnAdRevenuePaidEvent(AdManager.AdType.VIDEO, adUnitId, My.Video = adInfo);

    public static void OnBannerRevenuePaid(string adUnitId, AdInfo adInfo) =>
        OnAdRevenuePaidEvent(AdManager.AdType.BANNER, adUnitId, My.Banner = adInfo);

    static void OnAdRevenuePaidEvent(AdManager.AdType type, string adUnitId, AdInfo adInfo)
    {
        Debugger.Log($"{TAG}] OnImpressionSuccessEvent: {adInfo}");
        // An amount below 0 or from 1 up is only logged: 0.99 is reported, 1 is not.
        if (adInfo.Revenue is >= 0 and < 1) TaskManager.ExecuteOnMainThread(() => Report(type, adInfo, Describe(type, adUnitId, adInfo)));
        else Debugger.Log(FormattableString.Invariant($"{TAG}] OnImpressionSuccessEvent: cutted revenue:{adInfo.Revenue}"));
    }

    static void Report(AdManager.AdType type, AdInfo adInfo, Dictionary<string, string?> description)
    {
        // To a tenth of a cent.
        var revenue = MathF.Round((float)adInfo.Revenue * 1000) * 0.001f;
        // 0.0126 becomes 13 thousandths, so 0.013, and 0.0004 becomes 0; the description keeps the
        // unrounded figure.
        Attribution.Tell(new AdIncome(adInfo.Network, "Max", revenue, "USD", description!));
        AnalyticsHelper.LogEvent("impression", ANALYTICS_TYPE.APPSFLYER, description);
        // The income and the event above go out regardless; the totals grow only while analytics
        // collects.
        if (!AnalyticsHelper.IsCollecting) return;
        // The sum is raised first, and the new total, not this ad's amount, is sent.
        Tell("iaa_revenue", Platform.IAARevenue += revenue);
        Tell("ltv", Platform.LTV += revenue);
        if (type != AdManager.AdType.VIDEO) return;
        Tell("iaa_reward_imp", Platform.IAARewardImp += 1);
        Tell("iaa_reward_revenue", Platform.IAARewardRevenue += revenue);
    }

    /// <summary>
    /// The invariant culture keeps a point as the decimal sign, whatever the device's language.
    /// </summary>
    static void Tell(string property, IFormattable total) =>
        AnalyticsHelper.SetUserProperty(property, total.ToString(null, CultureInfo.InvariantCulture));

    static Dictionary<string, string?> Describe(AdManager.AdType type, string adUnitId, AdInfo adInfo)
    {
        var name = $"{type}".ToLowerInvariant();
        return new()
        {
            ["ad_status"] = "ilrd",
            ["ad_unit_name"] = name,
            ["ad_unit_format"] = name,
            ["ad_unit_id"] = adUnitId,
            ["ad_unit_network_name"] = adInfo.Network,
            ["creative_id"] = adInfo.Creative,
            ["mediation"] = "Max",
            ["placement"] = adInfo.Placement,
            ["network_placement"] = adInfo.NetworkPlacement,
            ["imp_level_revenue"] = adInfo.Revenue.ToString(CultureInfo.InvariantCulture),
            ["af_revenue"] = "0",
            ["af_currency"] = "USD",
        };
    }
}
