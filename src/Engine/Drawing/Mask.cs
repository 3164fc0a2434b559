using SkiaSharp;

namespace Fennoway.Engine;

/// <summary>Shows what is below it only inside its rectangle, or inside the shape of a picture.</summary>
public sealed class Mask : Component
{
    public Picture? Shape { get; set; }
    /// <summary>Corner radius of the rectangle.</summary>
    public float Radius { get; set; }
    /// <summary>The other way round: only outside.</summary>
    public bool ShowsOutside { get; set; }

    SKRoundRect? outline;
    float rounded;

    internal SKRoundRect Outline(SKRect area)
    {
        if (outline == null || outline.Rect != area || rounded != Radius)
        {
            outline?.Dispose();
            outline = new SKRoundRect(area, Radius);
            rounded = Radius;
        }
        return outline;
    }

    protected internal override void WhenDestroyed() => outline?.Dispose();
}
