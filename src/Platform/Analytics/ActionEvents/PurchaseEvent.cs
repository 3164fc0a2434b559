namespace KestromPlatform.AnalyticsBase;

/// What the player has paid.
public sealed class PurchaseEvent() : PriceEvent(99)
{
    public override string Key => Constants.AEO_Events.PURCHASE;
}
