using System.Numerics;

namespace Fennoway.Game;

/// <summary>Swells a little whenever light runs over the button that it holds.</summary>
public sealed class Swelling : Component
{
    const float Share = 0.03f;

    UVStreamController02 light = null!;

    /// <summary>Light and rest take eight seconds together.</summary>
    public static Node Around(PushButton button)
    {
        var light = button.Glint!.Below<UVStreamController02>(withInactive: true)!;
        (light.xSpeedDefault, light.delayTime) = (0.9f, 6.9f);
        var place = Kit.Box(0, 0, button);
        place.Add<Swelling>(swelling => swelling.light = light);
        return place;
    }

    protected override void EachFrame()
    {
        var scale = light.IsRunning ? 1 + Share * MathF.Sin(MathF.PI * Math.Clamp(light.xOffset, 0, 1)) : 1;
        if (Node.LocalScale.X != scale) Node.LocalScale = new Vector3(scale, scale, 1);
    }
}
