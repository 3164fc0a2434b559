namespace KestromPlatform.AnalyticsBase;

/// Lasting counters of what the player does. There are none yet.
public static class ActionEventManager
{
    /// What the wallet calls coins.
    public static string CoinInventoryId => "coin";

    public static void SetValue(string key, int value) { }
}
