using KestromModule.Ombrel;
using KestromPlatform.Store;
using Tessaro;

namespace Popups;

/// The shop, wherever the player runs out of coins.
public sealed class ShopPopup : BasePopupHandler, IShopTableListener
{
    ShopTableHandler shopTable = null!;
    CoinStatusView coinStatusView = null!;

    public static Task AskAsync() => PopupManager.ShowAsync(nameof(ShopPopup));

    public static Node Build() => Kit.Popup<ShopPopup>("Shop", 1190, popup =>
    [
        popup.coinStatusView = CoinStatusView.Build().At(92, 82),
        popup.shopTable = ShopTableHandler.Build(1120).Scaled(0.9f).At(0, -636),
    ]);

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
        CoinRewardGroup.Play(coinStatusView, shopItem.rewards[0].count, Canvas!.Node);
        IHome.Current?.CoinStatus.RefreshImmediate();
    }
}
