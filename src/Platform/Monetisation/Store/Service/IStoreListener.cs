namespace KestromPlatform.Store;

/// Whoever sells through a store hears of it here, on the main thread. Reasons are names of `Reason`.
public interface IStoreListener
{
    void OnInitialized(IStoreController controller, IStoreExtension extension);
    void OnInitializeFailed(string reason);
    /// Something is paid for. It comes again at every start until the answer is `Complete`.
    PurchaseProcessingResult ProcessPurchase(StoreProduct product);
    void OnPurchaseFailed(StoreProduct? product, string reason);
    /// Somebody else has to agree first, which may take days.
    void OnDeferred(StoreProduct product);
    /// The player wants to buy what they have seen in the store itself.
    void OnPromotionalPurchase(StoreProduct product);
}
