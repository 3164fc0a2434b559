namespace KestromPlatform.AnalyticsBase;

/// <summary>What the coins were worth that the player has spent.</summary>
public sealed class UseCoinPriceEvent() : CoinPriceEvent(250)
{
    public override string Key => Constants.AEO_Events.USE_COIN_PRICE;
}
