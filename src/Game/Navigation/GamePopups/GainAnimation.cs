namespace Fennoway.Game;

/// <summary>For what is won in blue light, over the page or a popup that goes with it. The light fades out over the page; the curtain between them
/// drops while the light still covers it.</summary>
public sealed class GainAnimation : Component, IPopupAnimation
{
    const float LightSeconds = 0.3f, RestSeconds = 0.12f;

    public Image Night { get; set; } = null!;
    /// <summary>What goes with it, and sooner. What flies on is not among it.</summary>
    public Group Rest { get; set; } = null!;

    public async Task AnimationIn()
    {
        (Night.Color, Rest.Alpha) = (Night.Color.Fade(0), 0);
        await Renderer.PaintAhead(Node);
        _ = Rest.FadeTo(1, 0.25f);
        await Night.FadeTo(1, 0.25f);
    }

    public async Task AnimationOut()
    {
        PopupCurtainManager.Instance.Drop();
        _ = Rest.FadeTo(0, RestSeconds);
        await Night.FadeTo(0, LightSeconds, Ease.InOutSine);
    }
}
