namespace Utility;

/// <summary>Fades a group out while its toggle is on, or the other way round.</summary>
public sealed class ToggleAlphaActivator : Component
{
    Toggle? toggle;

    public Group canvasGroup { get; set; } = null!;
    public bool reversed { get; set; }
    public Toggle Toggle => toggle ??= Node.Get<Toggle>()!;

    protected override void WhenCreated() => Toggle.Changed += ShowEffect;

    public void ShowEffect(bool isOn)
    {
        Tween.Kill(this);
        canvasGroup.FadeTo(AlphaFor(isOn), isOn ? 0.2f : 0.1f).Named(this);
    }

    public void ShowEffectWithoutAnim(bool isOn)
    {
        Tween.Kill(this);
        canvasGroup.Alpha = AlphaFor(isOn);
    }

    float AlphaFor(bool isOn) => isOn == reversed ? 1 : 0;
}
