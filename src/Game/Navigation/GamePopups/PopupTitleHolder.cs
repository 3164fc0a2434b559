namespace Fennoway.Game;

/// <summary>A popup's title bar, in the look of a level.</summary>
public sealed class PopupTitleHolder : Component
{
    public Image bg { get; set; } = null!;
    public Image flag { get; set; } = null!;
    /// <summary>None where the popup can't be closed.</summary>
    public Image? closeButton { get; set; }
    public Label title { get; set; } = null!;
    /// <summary>Seen on hard levels only.</summary>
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
