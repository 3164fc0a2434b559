using System.Numerics;

namespace Fennoway.Game;

/// <summary>A popup that is there at once, with a little jolt, and shrinks away. Nothing uses it yet.</summary>
public sealed class CustomScaleAnimation : Component, IPopupAnimation
{
    // At no size at all its place in the world would be lost.
    const float Tiny = 0.001f;

    public Node? root { get; set; }
    public float outDuration { get; set; }
    public Ease outEaseType { get; set; } = Ease.InBack;
    public float outAmplitude { get; set; } = 1;

    public async Task AnimationIn()
    {
        if (root is not { } shown) return;
        shown.LocalScale = new Vector3(Tiny);
        await Frame.Next();
        shown.LocalScale = new Vector3(1.01f);
        await new Sequence(shown)
            .Append(shown.ScaleTo(1.02f, 0.04f, Ease.Linear))
            .Append(shown.ScaleTo(0.99f, 0.12f, Ease.OutSine))
            .Append(shown.ScaleTo(1, 0.04f, Ease.Linear));
    }

    public async Task AnimationOut()
    {
        if (root is not { } shown) return;
        await shown.ScaleTo(0.01f, outDuration).With(outEaseType, outAmplitude);
        // It is hidden by then, and ready for the next time.
        shown.LocalScale = Vector3.One;
    }
}
