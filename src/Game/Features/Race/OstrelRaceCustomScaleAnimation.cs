using System.Numerics;

namespace Popups;

/// <summary>Comes with a little jolt over a curtain of its own, and goes at once unless it is given time.</summary>
public sealed class OstrelRaceCustomScaleAnimation : Component, IPopupAnimation
{
    public Image? _curtain { get; set; }
    public Node? _root { get; set; }
    public float inCurtainAlpha { get; set; } = 0.75f;
    public float inCurtainDuration { get; set; } = 0.2f;
    public float inAfterCurtainDelay { get; set; }
    public Vector3 inStartScale { get; set; } = new(0.98f);
    public float inDuration { get; set; } = 0.25f;
    public Ease inEaseType { get; set; } = Ease.OutBack;
    public float inAmplitude { get; set; } = 10;
    public float outCurtainDuration { get; set; }
    public float outBeforeCurtainDelay { get; set; }
    public float outDuration { get; set; }
    public Ease outEaseType { get; set; } = Ease.InBack;
    public float outAmplitude { get; set; } = 1;

    public async Task AnimationIn()
    {
        // For the frame in which everything finds its place.
        _curtain?.Color = _curtain.Color.Fade(0);
        _root?.LocalScale = new Vector3(0.001f);
        await Frame.Next();
        _root?.LocalScale = inStartScale;
        _ = _curtain?.FadeTo(inCurtainAlpha, inCurtainDuration);
        await _root?.ScaleTo(1, inDuration).With(inEaseType, inAmplitude).After(inAfterCurtainDelay);
    }

    public async Task AnimationOut()
    {
        var night = _curtain?.FadeTo(0, outCurtainDuration).After(outBeforeCurtainDelay);
        await _root?.ScaleTo(0.01f, outDuration).With(outEaseType, outAmplitude);
        await night;
        _root?.LocalScale = Vector3.One;
    }
}
