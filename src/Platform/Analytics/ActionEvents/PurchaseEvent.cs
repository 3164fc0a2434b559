namespace KestromPlatform.AnalyticsBase;

/// <summary>What the player has paid.</summary>
public sealed class PurchaseEvent() : PriceEvent(99)
{
    public override string Key => Constants.AEO_Events.PURCHASE;
}
