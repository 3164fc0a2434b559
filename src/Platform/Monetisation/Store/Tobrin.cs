namespace KestromPlatform.Store;

/// <summary>The way to the app store.</summary>
public static class Tobrin
{
    static IAPHelper Helper => IAPHelper.Instance;

    /// <summary>Something was paid for that nobody is waiting for any more. It lies in `PaidDeliveries`.</summary>
    public static event Action OnPaidLater { add => Helper.OnPaidLater += value; remove => Helper.OnPaidLater -= value; }

    public static InitStateType InitState => Helper.InitState;
    public static bool IsInitialized => IapValidator.IsInitialized;
    /// <summary>The player is about to pay.</summary>
    public static bool IsPurchasing => Helper.IsPurchasing;
    /// <summary>A player who has paid before.</summary>
    public static bool IsRich => Helper.IsRich;

    public static Task<InitializationOutput> Initialize() => Helper.Initialize();
    /// <summary>Takes the money. Handing out the goods is up to the caller.</summary>
    public static Task<PurchaseOutput> Purchase(string productId) => Helper.Purchase(productId);
    /// <summary>Brings back what the player owns for good.</summary>
    public static Task<RestoreOutput> Restore() => Helper.Restore();
    public static bool UpdateServerPrices() => Helper.UpdateServerPrices();

    public static void DisableCashPurchase() => IAPHelper.DisableCashPurchase();
    public static void DisableShopItemByPriceID(string priceId) => IAPHelper.DisableShopItemByPriceID(priceId);
    public static void Refund(string priceId) => IAPHelper.Refund(priceId);
    /// <summary>The game's page there, or the one where players rate it.</summary>
    public static void OpenStore(string? storeParam = null, bool reviewPage = false) => IAPHelper.OpenStore(storeParam, reviewPage);
    public static void SearchStore(string keyword) => IAPHelper.SearchStore(keyword);

    public static SubscriptionInfo? GetSubscriptionInfoById(string id) => Helper.GetSubscriptionInfoById(id);
    public static List<SubscriptionInfo> GetSubscriptionInfoList() => Helper.GetSubscriptionInfoList();
}
