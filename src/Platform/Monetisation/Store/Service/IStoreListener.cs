namespace KestromPlatform.Store;

/// <summary>Whoever sells through a store hears of it here, on the main thread. Reasons are names of `Reason`.</summary>
public interface IStoreListener
{
    void OnInitialized(IStoreController controller, IStoreExtension extension);
    void OnInitializeFailed(string reason);
    /// <summary>Something is paid for. It comes again at every start until the answer is `Complete`.</summary>
    PurchaseProcessingResult ProcessPurchase(StoreProduct product);
    void OnPurchaseFailed(StoreProduct? product, string reason);
    /// <summary>Somebody else has to agree first, which may take days.</summary>
    void OnDeferred(StoreProduct product);
    /// <summary>The player wants to buy what they have seen in the store itself.</summary>
    void OnPromotionalPurchase(StoreProduct product);
}
