using KestromPlatform.Store;
using Tessaro;

namespace Popups;

/// <summary>The shop, wherever the player runs out of coins.</summary>
public sealed class ShopPopup : BasePopupHandler, IShopTableListener
{
    ShopTableHandler shopTable = null!;
    CoinStatusView coinStatusView = null!;

    public static Task AskAsync() => PopupManager.ShowAsync(nameof(ShopPopup));

    public static Node Build()
    {
        var root = Kit.Popup<ShopPopup>("Shop", 1190, popup => [popup.shopTable = ShopTableHandler.Build(1120).Scaled(0.9f).At(0, -636)]);
        // Over the one of the main page.
        return root.Holds(root.Get<ShopPopup>()!.coinStatusView = CoinStatusView.Build().At(428, -72, Side.UpperLeft));
    }

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        shopTable.OnWillEnter(this);
    }

    public override void OnDidLeave()
    {
        base.OnDidLeave();
        shopTable.OnDidLeave();
    }

    public void OnBuy(ShopItem shopItem)
    {
        CoinStatusView.RefreshAll();
        CoinRewardGroup.Play(coinStatusView, shopItem.rewards[0].count, Canvas!.Node, shopTable.PlaceOf(shopItem));
    }
}
