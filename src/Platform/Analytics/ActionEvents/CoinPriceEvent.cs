namespace KestromPlatform.AnalyticsBase;

/// <summary>Counts what coins are worth.</summary>
public abstract class CoinPriceEvent(int allowedPostfix) : PriceEvent(allowedPostfix)
{
    public sealed override void AddPrice(float price)
    {
        Debugger.Assert(price > 0, "must price > 0f, check coin's unit price");
        base.AddPrice(price);
    }
}
