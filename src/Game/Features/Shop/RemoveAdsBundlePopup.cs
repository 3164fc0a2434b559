using KestromPlatform.Store;

namespace Popups;

/// <summary>Sells a game without ads.</summary>
public sealed class RemoveAdsBundlePopup : BasePopupHandler
{
    PushButton txtPrice = null!;

    static ShopItem? Item => TobrinInstance.Instance?.GetShopItemByID(StoreData.AdsFree);

    public static async Task<RemoveAdsPopupResult?> AskAsync() =>
        await PopupManager.ShowAsync(nameof(RemoveAdsBundlePopup)) as RemoveAdsPopupResult;

    public static Node Build() => Kit.Popup<RemoveAdsBundlePopup>("Remove ads", 660, popup =>
    [
        Kit.Rays(190).At(0, -256),
        Kit.NoAds(2.2f).At(0, -256),
        Kit.Text("No more ads, forever!").At(0, -412),
        popup.txtPrice = Kit.MainButton("", popup.OnClickBuy, Tone.Green).At(0, -530),
    ]);

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        txtPrice.Text = Item?.GetPriceString() ?? "";
    }

    public void OnClickBuy()
    {
        ButtonFeedback.Play();
        if (Item is { } item) BuyAsync(item).Forget();
    }

    static async Task BuyAsync(ShopItem item)
    {
        var output = await StoreSystem.BuyItemAsync(item, "remove_ads_bundle");
        if (output.ok) PopupManager.Close(new RemoveAdsPopupResult { HasRemoved = true });
    }
}
