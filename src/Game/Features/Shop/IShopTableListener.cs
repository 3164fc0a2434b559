using KestromPlatform.Store;

namespace Fennoway.Game;

/// <summary>Whoever shows the shop's list.</summary>
public interface IShopTableListener
{
    /// <summary>Coins were bought and are in the wallet.</summary>
    void OnBuy(ShopItem shopItem);
}
