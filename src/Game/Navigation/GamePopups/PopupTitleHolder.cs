namespace Fennoway.Game;

/// A popup's title bar, in the look of a level.
public sealed class PopupTitleHolder : Component
{
    public Image bg { get; set; } = null!;
    public Image flag { get; set; } = null!;
    /// None where the popup can't be closed.
    public Image? closeButton { get; set; }
    public Label title { get; set; } = null!;
    /// Seen on hard levels only.
    public Node hardBadge { get; set; } = null!;

    protected override void WhenEnabled() => hardBadge.Active = false;

    public void SetTheme(Theme theme)
    {
        bg.Picture = theme.popupTitleBG;
        flag.Picture = theme.popupTitleFlag;
        flag.FitToPicture();
        closeButton?.Picture = theme.popupCloseButton;
        title.Style = title.Style with { Outline = Color.Of(theme.tone.Line) };
        hardBadge.Active = theme.themeType == ThemeType.Hard;
    }
}
