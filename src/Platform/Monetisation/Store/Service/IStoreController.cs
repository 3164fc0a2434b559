namespace KestromPlatform.Store;

/// <summary>The app store, once it has answered.</summary>
public interface IStoreController
{
    IReadOnlyList<StoreProduct> products { get; }
    /// <summary>The listener hears how it ends.</summary>
    void InitiatePurchase(StoreProduct product);
}
