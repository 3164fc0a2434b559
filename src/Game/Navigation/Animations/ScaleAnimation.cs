using System.Numerics;

namespace KestromModule.Ombrel;

/// <summary>Grows out of the middle and shrinks back, faded or not.</summary>
public sealed class ScaleAnimation : Component, IPopupAnimation
{
    Group group = null!;

    public Image? _curtain { get; set; }
    public Node _root { get; set; } = null!;
    public float _inCurtainAlpha { get; set; } = 0.75f;
    public float _inCurtainDuration { get; set; } = 0.125f;
    public Vector3 _inStartScale { get; set; }
    public float _inDuration { get; set; } = 0.25f;
    public Ease _inEaseType { get; set; } = Ease.OutBack;
    public bool _inFadeRoot { get; set; }
    public Vector3 _outEndScale { get; set; }
    public float _outDuration { get; set; }
    public Ease _outEaseType { get; set; } = Ease.Linear;
    public bool _outFadeRoot { get; set; }

    protected override void WhenCreated() => group = _root.GetOrAdd<Group>();

    /// <summary>What comes hears no touch yet: the second click of a double one must not answer what nobody has read.</summary>
    public async Task AnimationIn()
    {
        PopupCurtain.FadeIn(_curtain, _inCurtainAlpha, _inCurtainDuration);
        if (_inFadeRoot) group.Alpha = 0;
        _root.LocalScale = _inStartScale;
        group.Catches = false;
        try
        {
            await Renderer.PaintAhead(_root);
            if (_inFadeRoot) _ = group.FadeTo(1, _inDuration);
            await _root.ScaleTo(Vector3.One, _inDuration, _inEaseType);
        }
        finally { group.Catches = true; }
    }

    public async Task AnimationOut()
    {
        _curtain?.ColorTo(Color.Black.Fade(0), _outDuration);
        if (_outFadeRoot) _ = group.FadeTo(0, _outDuration);
        await _root.ScaleTo(_outEndScale, _outDuration, _outEaseType);
        group.Alpha = 1;
    }
}
