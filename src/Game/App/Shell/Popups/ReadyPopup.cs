using KestromModule.Ombrel;

namespace Popups;

/// Asks before a level starts.
public sealed class ReadyPopup : BasePopupHandler
{
    PopupTitleHolder titleHolder = null!;

    public static Node Build() => Kit.Popup<ReadyPopup>("", 420, popup => [Kit.MainButton("PLAY", popup.OnClickPlay).At(0, -290)]);

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        titleHolder = Node.Below<PopupTitleHolder>()!;
        var levelIndex = (int)param!;
        titleHolder.title.Text = $"LEVEL {levelIndex + 1}";
        titleHolder.SetTheme(ThemeHelper.GetTheme(levelIndex));
    }

    void OnClickPlay() => PopupManager.Close(new ReadyPopupResult { isPlay = true });
}
