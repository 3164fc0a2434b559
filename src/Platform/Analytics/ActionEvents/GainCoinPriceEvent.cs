namespace KestromPlatform.AnalyticsBase;

/// Counts what the coins were worth that the player has got.
public static class GainCoinPriceEvent
{
    public static void AddPrice(float price) { }
}
