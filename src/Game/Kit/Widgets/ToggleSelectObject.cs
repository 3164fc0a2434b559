namespace Fennoway.Game;

/// <summary>Shows a sign while the toggle is on. Nothing uses it yet.</summary>
public sealed class ToggleSelectObject : Component
{
    public Toggle toggle { get; set; } = null!;
    public Component icon { get; set; } = null!;

    protected override void WhenStarted() => icon.Enabled = false;
    protected override void WhenEnabled() => toggle.Changed += Show;
    protected override void WhenDisabled() => toggle.Changed -= Show;

    void Show(bool isOn) => icon.Enabled = isOn;
}
