using KestromPlatform.Store;

namespace Fennoway.Game;

/// Whoever shows the shop's list.
public interface IShopTableListener
{
    /// Coins were bought and are in the wallet.
    void OnBuy(ShopItem shopItem);
}
