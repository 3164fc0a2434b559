namespace KestromPlatform.Store;

/// <summary>The way to an app store.</summary>
public interface IStoreService
{
    void Initialize(string storeName, IReadOnlyList<ShopItem> offers, IStoreListener listener);
}
