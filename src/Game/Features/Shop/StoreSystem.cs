using KestromModule.CommonLog;
using KestromPlatform.Store;
using Pexmora.Promotion;
using Popups;

namespace Fennoway.Game;

/// <summary>Buys what the shop sells and hands it out.</summary>
public static class StoreSystem
{
    sealed class State { public Action<string>? ShopItemStatusChanged; }

    /// <summary>Something was handed out; told its id in the shop.</summary>
    public static event Action<string> onShopItemStatusChanged
    {
        add => Run.Get<State>().ShopItemStatusChanged += value;
        remove => Run.Get<State>().ShopItemStatusChanged -= value;
    }

    /// <summary>From the store's question to the goods in the wallet, with all that the player is told on the way.</summary>
    public static async Task<PurchaseOutput> BuyItemAsync(ShopItem shopItem, string where, Action<PurchaseOutput?>? callback = null)
    {
        Debugger.Assert(shopItem != null, "StoreSystem :: BuyItemAsync : shopItem is null");
        var output = await PurchaseAsync(shopItem!);
        if (output.ok) await CelebrateAndGive(shopItem!, where, output, callback);
        else if (output.reason == Reason.NetworkNotReachable)
            await NoConnectionPopup.AskAsync(new InternetConnectionPopupParam(fromStoreSystem: true));
        else await BuyFailPopup.AskAsync();
        return output;
    }

    static async Task<PurchaseOutput> PurchaseAsync(ShopItem shopItem)
    {
        using var waiting = new ScreenLock(enableCurtain: true);
        return await Tobrin.Purchase(shopItem.productId ?? "");
    }

    static async Task CelebrateAndGive(ShopItem shopItem, string where, PurchaseOutput output, Action<PurchaseOutput?>? callback)
    {
        await BuySuccessPopup.AskAsync(shopItem);
        callback?.Invoke(output);
        await PopupManager.UntilStill();
        await GiveIapItem(shopItem, where, output.transactionId);
        if (StoreData.IsAdsFree) SetAdFree();
    }

    /// <summary>A paid delivery is handed out exactly once, whenever the game is closed.</summary>
    public static Task GiveIapItem(ShopItem shopItem, string where, string transactionId = "")
    {
        Debugger.Assert(shopItem != null, "StoreSystem :: GiveIapItem : shopItem is null");
        var isFirst = PaidDeliveries.HandOut(transactionId, () =>
        {
            SetLastBuyTimeNow(shopItem!.id);
            StoreData.IsRich = true;
            RewardManager.WalletGainAllRewardFrom(shopItem, "iap");
        });
        if (!isFirst) return Task.CompletedTask;
        TobrinLogger.SendIapLog(where, shopItem!.id);
        Run.Get<State>().ShopItemStatusChanged?.Invoke(shopItem.id);
        return Task.CompletedTask;
    }

    /// <summary>From now on also what is paid for after the player has given up waiting.</summary>
    public static async Task StartDeliveriesAsync()
    {
        Tobrin.OnPaidLater += () => GiveLateAsync().Forget();
        await GiveLeftOversAsync();
    }

    static async Task GiveLateAsync()
    {
        await GiveLeftOversAsync();
        IHome.Current?.CoinStatus.GetCoin();
    }

    /// <summary>What was paid for when the game was closed too early.</summary>
    static async Task GiveLeftOversAsync()
    {
        foreach (var (shopItemId, transactionId, _) in PaidDeliveries.Waiting)
        {
            if (StoreData.ShopItems.TryGetValue(shopItemId, out var item)) await GiveIapItem(item, "recovery", transactionId);
            else Debugger.Error($"StoreSystem :: GiveLeftOversAsync : {shopItemId} is paid for, but not in the catalogue");
        }
    }

    public static void SetAdFree()
    {
        try
        {
            if (AdManager.Instance is { Running: true } ads) ads.Stop();
        }
        catch (Exception e)
        {
            Debugger.Assert(false, $"Fail to Set Ad Free : {e.GetType()} / {e.Message} / {e.StackTrace}");
        }
    }

    public static string GetBuyTimeKey(string shopItemId) => "STORE_ITEM_BUY_DATETIME_" + shopItemId;
    public static void SetLastBuyTimeNow(string shopItemId) => DatePrefsHelper.SetDidNow(GetBuyTimeKey(shopItemId), true);
}
