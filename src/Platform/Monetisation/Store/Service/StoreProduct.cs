namespace KestromPlatform.Store;

/// <summary>A product as the app store tells of it: prices as this player pays them.</summary>
public sealed record StoreProduct(string id, string storeSpecificId, string localizedPriceString, decimal localizedPrice, string isoCurrencyCode)
{
    public ProductType type { get; init; }
    /// <summary>Empty until it is paid for.</summary>
    public string transactionID { get; init; } = "";
    /// <summary>Some stores name their orders by themselves.</summary>
    public string? orderId { get; init; }
    public SubscriptionInfo? subscription { get; init; }
}
