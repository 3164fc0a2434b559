using System.Numerics;
using SkiaSharp;

namespace Fennoway.Engine;

/// <summary>One graphic in its place among all others.</summary>
public readonly struct DrawItem
{
    public Graphic Graphic { get; init; }
    /// <summary>The canvas that orders it; none for what lies outside all of them.</summary>
    public Canvas? Canvas { get; init; }
    /// <summary>The innermost group or mask around it.</summary>
    public DrawScope? Scope { get; init; }
    /// <summary>From the rectangle, (0, 0) at its upper left and y down, to the world with y down.</summary>
    public SKMatrix Place { get; init; }
    /// <summary>Of all groups around it together.</summary>
    public float Alpha { get; init; }
    /// <summary>Neither a group around it nor its canvas is deaf to the pointer. Invisible ones catch, too.</summary>
    public bool Catches { get; init; }
    internal float Depth { get; init; }
    internal int Number { get; init; }

    /// <summary>Whether that place of the world lies on it: inside its rectangle, its masks and its own shape.</summary>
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
