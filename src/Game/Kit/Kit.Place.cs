using System.Numerics;

namespace Fennoway.Game;

// Where things stand. x counts to the right and y upwards, from the middle of what holds them unless a side is named.
public static partial class Kit
{
    public static Node At(this Node node, float x, float y) => node.At(x, y, Side.Middle);

    /// <summary>Counted from a side or corner of what holds it.</summary>
    public static Node At(this Node node, float x, float y, Vector2 side)
    {
        (node.AnchorMin, node.AnchorMax, node.Anchored) = (side, side, new Vector2(x, y));
        return node;
    }

    public static T At<T>(this T part, float x, float y) where T : Component => part.At(x, y, Side.Middle);

    public static T At<T>(this T part, float x, float y, Vector2 side) where T : Component
    {
        part.Node.At(x, y, side);
        return part;
    }

    /// <summary>Anticlockwise.</summary>
    public static T Turned<T>(this T part, float degrees) where T : Component
    {
        part.Node.LocalAngles = new Vector3(0, 0, degrees);
        return part;
    }

    public static T Scaled<T>(this T part, float scale) where T : Component
    {
        part.Node.LocalScale = new Vector3(scale);
        return part;
    }

    public static T Named<T>(this T part, string name) where T : Component
    {
        part.Node.Name = name;
        return part;
    }

    /// <summary>Hangs the parts below it, the first the farthest from the viewer.</summary>
    public static Node Holds(this Node node, params ReadOnlySpan<Node> parts)
    {
        foreach (var part in parts) part.SetParent(node, keepPlace: false);
        return node;
    }

    public static T Holds<T>(this T holder, params ReadOnlySpan<Node> parts) where T : Component
    {
        holder.Node.Holds(parts);
        return holder;
    }

    /// <summary>Spread over its parent, whatever the size.</summary>
    public static Node Fill(this Node node)
    {
        (node.AnchorMin, node.AnchorMax, node.Extent, node.Anchored) = (Vector2.Zero, Vector2.One, Vector2.Zero, Vector2.Zero);
        return node;
    }

    /// <summary>Holds parts, and has a size only for those that count from its sides.</summary>
    public static Node Box(float width, float height, params ReadOnlySpan<Node> parts) =>
        new Node("Box") { Extent = new Vector2(width, height) }.Holds(parts);

    /// <summary>Side by side; it closes up when one is hidden.</summary>
    public static Node Row(float width, float height, float gap, params ReadOnlySpan<Node> parts)
    {
        var row = Box(width, height, parts);
        row.Add<HorizontalLayout>(layout => layout.Spacing = gap);
        return row;
    }
}
