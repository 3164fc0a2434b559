namespace Fennoway.Game;

/// <summary>Lets the night fall whenever what it belongs to is shown.</summary>
public sealed class Dimmer : Component
{
    const float Darkness = 0.7f;

    protected override void WhenEnabled()
    {
        var night = Node.Get<Image>()!;
        Tween.Kill(Node);
        night.Color = night.Color.Fade(0);
        night.FadeTo(Darkness, 0.2f).Unscaled();
    }
}
