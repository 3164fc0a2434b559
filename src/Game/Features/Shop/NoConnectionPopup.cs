namespace Popups;

/// <summary>The player wants something that is possible only online.</summary>
public sealed class NoConnectionPopup : BasePopupHandler
{
    Label titleText => TitleHolder.title;

    public static Task AskAsync(InternetConnectionPopupParam? from = null) => PopupManager.ShowAsync(nameof(NoConnectionPopup), from);

    public static Node Build() => Kit.Message<NoConnectionPopup>("No connection", "Please check your\ninternet connection.",
        popup => [Kit.MainButton("OK", popup.OnClickClose)],
        Kit.Box(0, 0, Kit.Art("offline", 2.5f, Shade.Near), Kit.Mark("close", 1.3f, Kit.Red).At(64, -52)));

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        if (param is InternetConnectionPopupParam from)
            titleText.Text = LocalizationHelper.GetString(from.fromStoreSystem ? "Purchase Failed" : "Try Again");
    }
}
