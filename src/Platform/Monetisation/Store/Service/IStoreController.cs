namespace KestromPlatform.Store;

/// The app store, once it has answered.
public interface IStoreController
{
    IReadOnlyList<StoreProduct> products { get; }
    /// The listener hears how it ends.
    void InitiatePurchase(StoreProduct product);
}
