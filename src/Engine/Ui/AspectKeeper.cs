using System.Numerics;

namespace Fennoway.Engine;

public enum AspectWay { HeightFollows, WidthFollows, InsideParent, AroundParent }

/// <summary>Keeps the shape of its node's rectangle.</summary>
public sealed class AspectKeeper : LayoutRule
{
    /// <summary>Width for each unit of height.</summary>
    public float Aspect { get; set; } = 1;
    public AspectWay Way { get; set; }

    internal override bool Apply()
    {
        if (Aspect <= 0) return false;
        var size = Node.Size;
        var room = Node.Parent?.Size ?? size;
        var fullHeight = Way == AspectWay.InsideParent ? room.X > room.Y * Aspect : room.X < room.Y * Aspect;
        return Resize(Node, Way switch
        {
            AspectWay.HeightFollows => size with { Y = size.X / Aspect },
            AspectWay.WidthFollows => size with { X = size.Y * Aspect },
            _ => fullHeight ? new Vector2(room.Y * Aspect, room.Y) : new Vector2(room.X, room.X / Aspect),
        });
    }
}
