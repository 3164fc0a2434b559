namespace KestromPlatform.AnalyticsBase;

/// <summary>Ads between two pages.</summary>
public sealed class InterstitialEvent() : LifetimeEvent(CallResponsibility.PLATFORM, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10)
{
    public override string Key => Constants.AEO_Events.INTERSTITIAL;
}
