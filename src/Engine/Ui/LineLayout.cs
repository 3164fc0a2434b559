using System.Numerics;

namespace Fennoway.Engine;

/// <summary>Children in one line.</summary>
public abstract class LineLayout : ArrangingRule
{
    readonly List<Vector2> sizes = [];

    public float Spacing { get; set; }
    public ChildSize Widths { get; set; }
    public ChildSize Heights { get; set; }

    /// <summary>0 along x, 1 along y.</summary>
    private protected abstract int Way { get; }

    public override Vector2 Wanted()
    {
        var children = Children();
        float length = Spacing * Math.Max(0, children.Count - 1), breadth = 0;
        foreach (var child in children)
        {
            var size = SizeOf(child);
            length += size[Way];
            breadth = Math.Max(breadth, size[1 - Way]);
        }
        return (Way == 0 ? new Vector2(length, breadth) : new Vector2(breadth, length)) + Borders;
    }

    Vector2 SizeOf(Node child)
    {
        if (Widths == ChildSize.Own && Heights == ChildSize.Own) return child.Size;
        var wanted = Layout.Wanted(child);
        return new Vector2(Widths == ChildSize.Own ? child.Size.X : wanted.X, Heights == ChildSize.Own ? child.Size.Y : wanted.Y);
    }

    private protected override void Arrange(List<Node> children)
    {
        if (children.Count == 0) return;
        var room = Node.Size - Borders;
        var spare = room[Way] - Spacing * (children.Count - 1);
        sizes.Clear();
        foreach (var child in children)
        {
            sizes.Add(SizeOf(child));
            spare -= sizes[^1][Way];
        }

        var fills = (Way == 0 ? Widths : Heights) == ChildSize.Fill;
        var fillsAcross = (Way == 0 ? Heights : Widths) == ChildSize.Fill;
        // Along y, the room above is what counts.
        var at = fills ? 0 : spare * (Way == 0 ? Align.X : 1 - Align.Y);
        for (var i = 0; i < children.Count; i++)
        {
            var size = sizes[i];
            if (fills) size[Way] = Math.Max(0, size[Way] + spare / children.Count);
            if (fillsAcross) size[1 - Way] = room[1 - Way];
            var across = (room[1 - Way] - size[1 - Way]) * (Way == 0 ? 1 - Align.Y : Align.X);
            Set(children[i], new Vector2(Padding.Left, Padding.Top) + (Way == 0 ? new Vector2(at, across) : new Vector2(across, at)), size);
            at += size[Way] + Spacing;
        }
    }
}

/// <summary>From the left to the right.</summary>
public sealed class HorizontalLayout : LineLayout { private protected override int Way => 0; }

/// <summary>From the top to the bottom.</summary>
public sealed class VerticalLayout : LineLayout { private protected override int Way => 1; }
