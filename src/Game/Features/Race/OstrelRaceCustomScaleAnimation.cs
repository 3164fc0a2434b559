using System.Numerics;
using KestromModule.Ombrel;

namespace Popups;

/// Comes with a little jolt over a curtain of its own.
public sealed class OstrelRaceCustomScaleAnimation : Component, IPopupAnimation
{
    public Image? _curtain { get; set; }
    public Node? _root { get; set; }
    public float inCurtainAlpha { get; set; } = 0.75f;
    public float inCurtainDuration { get; set; } = 0.2f;
    public float inDuration { get; set; } = 0.25f;
    public float inAmplitude { get; set; } = 10;

    public async Task AnimationIn()
    {
        _curtain?.Color = _curtain.Color.Fade(0);
        _curtain?.FadeTo(inCurtainAlpha, inCurtainDuration);
        if (_root is not { } shown) return;
        shown.LocalScale = new Vector3(0.98f);
        await shown.ScaleTo(1, inDuration).With(Ease.OutBack, inAmplitude);
    }

    public Task AnimationOut() => Task.CompletedTask;
}
