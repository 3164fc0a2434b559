namespace Popups;

/// <summary>Nothing was bought, whether the player or the store did not want to.</summary>
public sealed class BuyFailPopup : BasePopupHandler
{
    public static Task AskAsync() => PopupManager.ShowAsync(nameof(BuyFailPopup));

    public static Node Build() => Kit.Message<BuyFailPopup>("Purchase failed", "Please try again later.",
        popup => [Kit.MainButton("OK", popup.OnClickClose)],
        Kit.Box(0, 0, Kit.CoinPile(1, 1.7f).At(0, 6), Kit.Mark("close", 1.3f, Kit.Red).At(88, -52)));
}
