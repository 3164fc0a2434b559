using KestromPlatform.Core;

namespace KestromPlatform.Store;

// What the store brings by itself: things owned for good, subscriptions, and what was paid for in a game that was closed too early.
public sealed partial class IAPHelper
{
    const string Restored = "restore", Expired = "restore_expired";

    public async Task<RestoreOutput> Restore()
    {
        // The others do it behind the game, as at every start.
        if (ApplicationUtil.IsRuntimeAppleStore) Platform.SetRecoverPoint("tobrin");
        try
        {
            Debugger.Log("IAPHelper.Restore ValidateRestore");
            IapValidator.ValidateRestore();
            return await AskToRestoreAsync();
        }
        catch (Exception e)
        {
            Debugger.Log("IAPHelper.Restore::exception: " + e.Message);
            return new RestoreOutput { reason = IapUtils.Str2Reason(e.Message) };
        }
    }

    async Task<RestoreOutput> AskToRestoreAsync()
    {
        var output = new RestoreOutput { reason = Reason.Unknown };
        // That of Windows never tells how it went.
        var isFinished = !ApplicationUtil.IsRuntimeAppleStore && !ApplicationUtil.IsRuntimeGoogleStore;
        if (!isFinished || ApplicationUtil.IsRuntimeWindowsStore) storeExtension!.RestoreTransactions(ok =>
        {
            Debugger.Log("IAPHelper.Restore OnFinishRestored");
            (output.ok, output.reason, isFinished) = (ok, ok ? Reason.None : Reason.FailRestoreTransactions, true);
        });
        Debugger.Log("IAPHelper.Restore WaitUntil Start");
        await IapUtils.WaitUntil(() => isFinished);
        Debugger.Log("IAPHelper.Restore WaitUntil End");
        return output;
    }

    void HandleRestorePurchase(StoreProduct product)
    {
        Debugger.Log("IAPHelper.HandleRestorePurchase");
        switch (product.type)
        {
            case ProductType.NonConsumable:
                RestoreNonConsumableType(product);
                break;
            case ProductType.Subscription:
                RestoreSubscriptionType(product);
                break;
            default:
                TakePaid(product);
                OnPaidLater?.Invoke();
                return;
        }
        Wallet.Save();
    }

    static void RestoreNonConsumableType(StoreProduct product)
    {
        if (TobrinInstance.Instance?.GetShopItemByID(product.id) is not { rewards: [var package, ..] } item) return;
        // Just bought, and about to be handed out.
        if (PaidDeliveries.Waiting.Any(delivery => delivery.ShopItemId == item.id)) return;
        if (package.GetItem() is { count: not 0 } owned && (owned.IsInfinite || !package.IsInfinite)) return;
        Debugger.Log("IAPHelper.RestoreNonConsumableType::Restoring : " + item.name);
        Wallet.Gain(item, Restored);
    }

    /// <summary>It is owned under its own id.</summary>
    static void RestoreSubscriptionType(StoreProduct product)
    {
        if (product.subscription is not { } info || TobrinInstance.Instance?.GetShopItemByID(product.id) is not { } item) return;
        Debugger.Log($"IAPHelper.RestoreSubscriptionType:: info.isExpired : {info.isExpired}, info.getRemainingTime : {info.remainingTime}");
        var count = Wallet.GetItemCount(product.id);
        if (info.isExpired && count != 0) Wallet.Use(product.id, count, Expired);
        else if (!info.isExpired && count <= 0) Wallet.Gain(item, Restored);
    }

    public SubscriptionInfo? GetSubscriptionInfoById(string id)
    {
        Debugger.Log("IAPHelper.GetSubscriptionInfoById::id : " + id);
        return Subscriptions.FirstOrDefault(info => info.productId == id);
    }

    public List<SubscriptionInfo> GetSubscriptionInfoList()
    {
        Debugger.Log("IAPHelper.GetSubscriptionInfoList");
        return [.. Subscriptions];
    }

    /// <summary>Those that the player has.</summary>
    IEnumerable<SubscriptionInfo> Subscriptions =>
        IsDummyIAP || storeController == null ? [] : storeController.products.Select(product => product.subscription).OfType<SubscriptionInfo>();
}
