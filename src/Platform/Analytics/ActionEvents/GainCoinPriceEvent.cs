namespace KestromPlatform.AnalyticsBase;

/// <summary>What the coins were worth that the player has got.</summary>
public sealed class GainCoinPriceEvent() : CoinPriceEvent(500)
{
    public override string Key => Constants.AEO_Events.GAIN_COIN_PRICE;
}
