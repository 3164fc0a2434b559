using System.Numerics;

namespace Fennoway.Game;

/// The pieces that pages and popups are built from. Here: what lies over the whole screen.
public static partial class Kit
{
    /// Spread over its parent, whatever the size.
    public static Node Fill(this Node node)
    {
        (node.AnchorMin, node.AnchorMax, node.Extent, node.Anchored) = (Vector2.Zero, Vector2.One, Vector2.Zero, Vector2.Zero);
        return node;
    }

    /// A plain colour over everything, which also keeps the taps.
    public static Image Cover(Node parent, string name, Color color) =>
        new Node(name, parent).Fill().Add<Image>(image => image.Color = color);

    /// Turns while the game waits.
    public static Node Spinner(Node parent)
    {
        var spinner = new Node("Indicator", parent) { Extent = new Vector2(120, 120) };
        spinner.Add<Image>(image => image.Picture = Picture.Art("spinner", ("ink", "#FFFFFF")));
        spinner.Add<Turning>();
        return spinner;
    }

    public static Label Notice(Node parent, string name, float size = 36) =>
        new Node(name, parent) { Extent = new Vector2(600, 120) }.Add<Label>(label => (label.Size, label.Wraps, label.Catches) = (size, true, false));

    /// White with a dark outline, so that it is read on any ground.
    public static Label Toast(Node parent)
    {
        var text = Notice(parent, "Text", 40);
        text.Style = new TextStyle { Outline = Color.Of("#2F3568") };
        return text;
    }
}
