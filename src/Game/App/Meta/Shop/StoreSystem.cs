using KestromPlatform.Store;

namespace Fennoway.Game;

/// Buys what the shop sells and hands it out. Nothing can be bought yet.
public static class StoreSystem
{
    public static Task<PurchaseOutput> BuyItemAsync(ShopItem shopItem, string where, Action<PurchaseOutput>? callback = null) =>
        Task.FromResult(new PurchaseOutput { reason = Reason.PurchasingUnavailable });
}
