using System.Numerics;

namespace Fennoway.Game;

/// <summary>Gives a little under the finger.</summary>
public sealed class OstrelRaceButtonTweener : Component, IPointerDown, IPointerUp, IPointerExit
{
    public float scaleDownRatio { get; set; } = 0.94f;
    public float duration { get; set; } = 0.01f;

    Vector3 onUpScale;

    protected override void WhenCreated() =>
        onUpScale = Node.LocalScale is { X: >= 0.1f, Y: >= 0.1f } scale ? scale : Vector3.One;

    protected override void WhenDisabled()
    {
        Tween.Kill(this);
        Node.LocalScale = onUpScale;
    }

    public void WhenPointerDown(Pointer pointer) => ScaleTo(onUpScale * scaleDownRatio);
    public void WhenPointerUp(Pointer pointer) => ScaleTo(onUpScale);
    public void WhenPointerExit(Pointer pointer) => ScaleTo(onUpScale);

    void ScaleTo(Vector3 scale)
    {
        Tween.Complete(this);
        Node.ScaleTo(scale, duration, Ease.Linear).Unscaled().Named(this);
    }
}
