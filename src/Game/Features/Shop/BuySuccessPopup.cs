using KestromPlatform.Store;

namespace Popups;

/// <summary>The store has sold something: coins, or a game without ads.</summary>
public sealed class BuySuccessPopup : BasePopupHandler
{
    Node coins = null!, noAds = null!;
    Label amount = null!, text = null!;

    public static Task AskAsync(ShopItem item) => PopupManager.ShowAsync(nameof(BuySuccessPopup), item);

    public static Node Build() => Kit.Popup<BuySuccessPopup>("Thank you!", 656, popup =>
    [
        Kit.Rays(190).At(0, -245),
        popup.coins = Kit.Box(0, 0, Kit.CoinPile(1, 1.7f).At(0, 16), popup.amount = Kit.Bright("", 72).At(0, -66), Kit.Mark("check", 1.3f).At(88, 56)).At(0, -239),
        popup.noAds = Kit.NoAds(2.2f, isBought: true).At(0, -245),
        popup.text = Kit.Text("", room: 560).At(0, -383),
        Kit.MainButton("OK", popup.OnClickClose).At(0, -526),
    ]).Holds(Kit.ConfettiRain());

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        var isForGood = param is ShopItem { consumable: false };
        (coins.Active, noAds.Active) = (!isForGood, isForGood);
        if (param is ShopItem { consumable: true } pack) amount.Text = $"+{pack.rewards[0].count}";
        text.Text = LocalizationHelper.GetString(isForGood ? "No more ads, forever!" : "Your coins are here.");
    }

    /// <summary>What has been bought is not offered again when the thanks go.</summary>
    public override void OnDidEnter(object? param)
    {
        base.OnDidEnter(param);
        PopupManager.GetOpenedPopups.OfType<RemoveAdsBundlePopup>().SingleOrDefault()?.Node.Below<PopupPanel>()!.Node.Active = false;
    }
}
