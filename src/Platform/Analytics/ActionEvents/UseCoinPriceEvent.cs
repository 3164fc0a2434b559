namespace KestromPlatform.AnalyticsBase;

/// Counts what the coins were worth that the player has spent.
public static class UseCoinPriceEvent
{
    public static void AddPrice(float price) { }
}
