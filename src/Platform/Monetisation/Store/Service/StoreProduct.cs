namespace KestromPlatform.Store;

/// A product as the app store tells of it: prices as this player pays them.
public sealed record StoreProduct(string id, string storeSpecificId, string localizedPriceString, decimal localizedPrice, string isoCurrencyCode)
{
    public ProductType type { get; init; }
    /// Empty until it is paid for.
    public string transactionID { get; init; } = "";
    /// Some stores name their orders by themselves.
    public string? orderId { get; init; }
    public SubscriptionInfo? subscription { get; init; }
}
