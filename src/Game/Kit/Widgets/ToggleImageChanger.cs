namespace Fennoway.Game;

/// <summary>One picture while the toggle is on, another while it is off. Nothing uses it yet.</summary>
public sealed class ToggleImageChanger : Component
{
    public Toggle toggle { get; set; } = null!;
    public Image image { get; set; } = null!;
    public Picture? activeSprite { get; set; }
    public Picture? inactiveSprite { get; set; }

    protected override void WhenStarted()
    {
        toggle.Changed += Show;
        Show(toggle.IsOn);
    }

    void Show(bool isOn) => image.Picture = isOn ? activeSprite : inactiveSprite;
}
