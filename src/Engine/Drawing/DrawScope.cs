using System.Numerics;
using SkiaSharp;

namespace Fennoway.Engine;

/// <summary>What a group or a mask does to everything below its node. Scopes lie inside each other.</summary>
public sealed class DrawScope
{
    public DrawScope? Outer { get; private set; }
    public Group? Group { get; private set; }
    public Mask? Mask { get; private set; }
    internal int Depth { get; private set; }
    internal SKMatrix Place { get; private set; }
    internal Vector2 Size { get; private set; }
    /// <summary>Nothing outside can be seen; in the world with y down.</summary>
    internal SKRect Room { get; private set; }
    internal bool HasMask => Mask != null || Outer is { HasMask: true };
    /// <summary>One number for all that it does to what it holds.</summary>
    internal int Look { get; private set; }

    internal DrawScope Set(DrawScope? outer, Group? group, Mask? mask, SKMatrix place)
    {
        (Outer, Group, Mask, Place) = (outer, group, mask, place);
        Depth = outer == null ? 1 : outer.Depth + 1;
        Size = mask?.Node.Size ?? Vector2.Zero;
        var screen = Screen.Size / 2;
        Room = outer?.Room ?? new SKRect(-screen.X, -screen.Y, screen.X, screen.Y);
        if (mask is { ShowsOutside: false })
        {
            var own = Flat.Bounds(place, SKRect.Create(Size.X, Size.Y));
            Room = new SKRect(Math.Max(Room.Left, own.Left), Math.Max(Room.Top, own.Top), Math.Min(Room.Right, own.Right), Math.Min(Room.Bottom, own.Bottom));
        }
        Look = HashCode.Combine(outer?.Look, group?.Alpha, mask?.Shape, mask?.Radius, mask?.ShowsOutside, Size, place);
        return this;
    }

    /// <summary>Whether the masks let that place of the world be seen.</summary>
    internal bool Shows(Vector2 world)
    {
        for (var scope = this; scope != null; scope = scope.Outer)
            if (scope.Mask is { } mask && scope.Covers(world) == mask.ShowsOutside) return false;
        return true;
    }

    bool Covers(Vector2 world)
    {
        if (!Place.TryInvert(out var back)) return false;
        var at = back.MapPoint(world.X, -world.Y);
        return at.X >= 0 && at.Y >= 0 && at.X < Size.X && at.Y < Size.Y;
    }
}
