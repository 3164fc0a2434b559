using SkiaSharp;

namespace Fennoway.Engine;

/// Shows what is below it only inside its rectangle, or inside the shape of a picture.
public sealed class Mask : Component
{
    public Picture? Shape { get; set; }
    /// Corner radius of the rectangle.
    public float Radius { get; set; }
    /// The other way round: only outside.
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
