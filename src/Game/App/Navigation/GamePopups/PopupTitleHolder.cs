namespace Fennoway.Game;

/// A popup's title bar, in the look of a level.
public sealed class PopupTitleHolder : Component
{
    public Image bg { get; set; } = null!;
    public Image flag { get; set; } = null!;
    public Image closeButton { get; set; } = null!;
    /// Seen on hard levels only.
    public Node hardBadge { get; set; } = null!;

    protected override void WhenEnabled() => hardBadge.Active = false;

    public void SetTheme(Theme theme)
    {
        bg.Picture = theme.popupTitleBG;
        flag.Picture = theme.popupTitleFlag;
        flag.FitToPicture();
        closeButton.Picture = theme.popupCloseButton;
        hardBadge.Active = theme.themeType == ThemeType.Hard;
    }
}
