using System.Numerics;

namespace KestromModule.Ombrel;

/// <summary>Grows a little beyond its size and settles. It closes at once. Nothing uses it yet.</summary>
public sealed class DefaultAnimation : Component, IPopupAnimation
{
    public Image? _curtain { get; set; }
    public Node _root { get; set; } = null!;
    public float _inCurtainAlpha { get; set; } = 0.75f;
    public float _inCurtainDuration { get; set; } = 0.12f;
    public float _inDuration { get; set; } = 0.25f;

    public async Task AnimationIn()
    {
        PopupCurtain.FadeIn(_curtain, _inCurtainAlpha, _inCurtainDuration);
        _root.LocalScale = Vector3.Zero;
        await Renderer.PaintAhead(_root);
        await new Sequence(_root)
            .Append(_root.ScaleTo(1.02f, _inDuration * 0.48f))
            .Append(_root.ScaleTo(0.995f, _inDuration * 0.32f))
            .Append(_root.ScaleTo(1, _inDuration * 0.2f))
            .Named("Ombrel_PopupOpen").Task;
    }

    public Task AnimationOut() => Task.CompletedTask;
}
