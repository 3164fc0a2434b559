namespace KestromPlatform.Store;

/// How the app store sells a product.
public enum ProductType { Consumable = 0, NonConsumable = 1, Subscription = 2 }
