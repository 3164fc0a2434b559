using KestromModule.Localization;
using KestromModule.Ombrel;
using KestromPlatform.Store;

namespace Popups;

/// The store has sold something: coins, or a game without ads.
public sealed class BuySuccessPopup : BasePopupHandler
{
    Node coins = null!, noAds = null!;
    Label text = null!;

    public static Task AskAsync(ShopItem item) => PopupManager.ShowAsync(nameof(BuySuccessPopup), item);

    public static Node Build() => Kit.Popup<BuySuccessPopup>("Thank you!", 656, popup =>
    [
        Kit.Rays(190).At(0, -245),
        popup.coins = Kit.CoinPile(1, 1.7f).At(0, -239),
        popup.noAds = Kit.NoAds(1.9f).At(0, -245),
        Kit.Mark("check", 1.3f).At(88, -297),
        popup.text = Kit.Text("", room: 560).At(0, -383),
        Kit.MainButton("OK", popup.OnClickClose).At(0, -526),
    ]);

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        var isForGood = param is ShopItem { consumable: false };
        (coins.Active, noAds.Active) = (!isForGood, isForGood);
        text.Text = LocalizationHelper.GetString(isForGood ? "No more ads, forever!" : "Your coins are here.");
    }
}
