namespace KestromPlatform.Store;

/// The way to an app store.
public interface IStoreService
{
    void Initialize(string storeName, IReadOnlyList<ShopItem> offers, IStoreListener listener);
}
