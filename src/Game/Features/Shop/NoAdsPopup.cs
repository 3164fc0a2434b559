namespace Popups;

/// <summary>There is no video that could be watched for a reward.</summary>
public sealed class NoAdsPopup : BasePopupHandler
{
    public static Task AskAsync() => PopupManager.ShowAsync(nameof(NoAdsPopup));

    public static Node Build() => Kit.Message<NoAdsPopup>("No video", "There is no video right now.\nPlease try again later.",
        popup => [Kit.MainButton("OK", popup.OnClickClose)]);
}
