namespace KestromPlatform.Store;

/// A product as the app store tells of it: prices as this player pays them.
public sealed record StoreProduct(string id, string storeSpecificId, string localizedPriceString, decimal localizedPrice, string isoCurrencyCode);
