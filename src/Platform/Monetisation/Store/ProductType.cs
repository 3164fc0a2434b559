namespace KestromPlatform.Store;

/// <summary>How the app store sells a product.</summary>
public enum ProductType { Consumable = 0, NonConsumable = 1, Subscription = 2 }
