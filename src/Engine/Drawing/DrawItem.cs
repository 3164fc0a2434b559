using System.Numerics;
using SkiaSharp;

namespace Fennoway.Engine;

/// One graphic in its place among all others.
public readonly struct DrawItem
{
    public Graphic Graphic { get; init; }
    /// The canvas that orders it; none for what lies outside all of them.
    public Canvas? Canvas { get; init; }
    /// The innermost group or mask around it.
    public DrawScope? Scope { get; init; }
    /// From the rectangle, (0, 0) at its upper left and y down, to the world with y down.
    public SKMatrix Place { get; init; }
    /// Of all groups around it together.
    public float Alpha { get; init; }
    /// Neither a group around it nor its canvas is deaf to the pointer. Invisible ones catch, too.
    public bool Catches { get; init; }
    internal float Depth { get; init; }
    internal int Number { get; init; }

    /// Whether that place of the world lies on it: inside its rectangle, its masks and its own shape.
    public bool Contains(Vector2 world)
    {
        if (!Place.TryInvert(out var back)) return false;
        var at = back.MapPoint(world.X, -world.Y);
        var size = Graphic.Node.Size;
        return at.X >= 0 && at.Y >= 0 && at.X < size.X && at.Y < size.Y
            && (Scope == null || Scope.Shows(world))
            && Graphic.Hits(new Vector2(at.X, size.Y - at.Y));
    }
}
