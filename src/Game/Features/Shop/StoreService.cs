namespace KestromPlatform.Store;

/// <summary>Older ways to buy and restore. Nothing uses it yet.</summary>
public static class StoreService
{
    [Obsolete("Please Use Tobrin.Purchase instead of it")]
    public static void ProcessBuyItem(ShopItem? item, Action<PurchaseOutput>? buyCallback)
    {
        Debugger.Assert(item != null, "item is null");
        if (item == null) return;
        Debugger.Assert(item.IsSellable, "item is not sellable :" + item.id);
        Debugger.Log("StoreService.ProcessBuyItem >>> " + item.id);
        Debugger.Assert(item.IsCashPrice, "Action Price item buy : " + item.id);
        if (item.IsCashPrice) BuyAsync(item, buyCallback).Forget();
    }

    static async Task BuyAsync(ShopItem item, Action<PurchaseOutput>? callback)
    {
        var output = await Tobrin.Purchase(item.productId ?? "");
        if (output.ok) PaidDeliveries.HandOut(output.transactionId, () => Owned.Gain(item, "iap"));
        Debugger.Log($"StoreService.ProcessBuyItem <<< : {(output.ok ? "S" : "F")} :{item.id}");
        callback?.Invoke(output);
    }

    [Obsolete("Please Use Tobrin.Restore instead of it")]
    public static void ProcessRestoreAllPurchases(Action<RestoreOutput> callback) => ProcessRestoreAllPurchasesDetail(callback);

    /// <summary>The player is asked first.</summary>
    [Obsolete("Please Use Tobrin.Restore instead of it")]
    public static void ProcessRestoreAllPurchasesDetail(Action<RestoreOutput> callback)
    {
        Debugger.Log("StoreService.ProcessRestoreAllPurchasesDetail >>>");
        Platform.SystemAlert("restore", Locale.GetString("restore_message"), "ok", "cancel", isSure =>
        {
            if (isSure) RestoreAsync(callback).Forget();
            else TaskManager.DoNextFrame(() => callback(new RestoreOutput { reason = Reason.UserCancelled }), 1);
        });
    }

    static async Task RestoreAsync(Action<RestoreOutput> callback)
    {
        var output = await Tobrin.Restore();
        if (output.ok) SettingsStore.SetInt("PexmoraPlatform.Tobrin.Restored", 1);
        Debugger.Log("StoreService.ProcessRestoreAllPurchasesDetail <<< ");
        callback(output);
    }
}
