using System.Numerics;

namespace Utility;

/// <summary>A button that shrinks a little under the finger. Nothing uses it yet.</summary>
public sealed class ButtonScaleTransition : Component, IPointerDown, IPointerUp, IPointerExit
{
    Vector3 onUpScale;
    Button? button;
    Node targetTransform = null!;
    Tween? scaleTween;

    /// <summary>A factor of the scale that it has.</summary>
    public Vector3 onDownScale { get; set; } = new(0.94f);
    public float tweenDuration { get; set; } = 0.05f;
    public float TweenDuration => tweenDuration;
    /// <summary>Comes back to the scale that it had at first, not to the one before the press.</summary>
    public bool lockScale { get; set; } = true;
    /// <summary>What is scaled in place of its own node.</summary>
    public Node? overrideTargetTransform { get; set; }

    bool IsAnimationBlocked => button is { Answers: false };

    protected override void WhenCreated()
    {
        targetTransform = overrideTargetTransform ?? Node;
        onUpScale = targetTransform.LocalScale;
        button = Node.Get<Button>();
        button?.Colors = null;
    }

    protected override void WhenEnabled()
    {
        if (lockScale) targetTransform.LocalScale = onUpScale;
    }

    protected override void WhenDisabled() => scaleTween?.Kill();

    public void WhenPointerDown(Pointer pointer) => ButtonDown();
    public void WhenPointerUp(Pointer pointer) => ButtonUp();
    public void WhenPointerExit(Pointer pointer) => ButtonUp();

    public void ButtonDown()
    {
        if (IsAnimationBlocked) return;
        var current = targetTransform.LocalScale;
        if (!lockScale) onUpScale = current;
        if (tweenDuration > 0) targetTransform.LocalScale = onUpScale;
        ScaleTo(current * onDownScale);
    }

    public void ButtonUp()
    {
        if (!IsAnimationBlocked) ScaleTo(onUpScale);
    }

    void ScaleTo(Vector3 scale)
    {
        scaleTween?.Kill();
        if (tweenDuration <= 0) targetTransform.LocalScale = scale;
        else scaleTween = targetTransform.ScaleTo(scale, tweenDuration, Ease.Linear);
    }
}
