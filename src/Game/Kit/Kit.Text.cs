using System.Numerics;

namespace Fennoway.Game;

// Writing. A text that is in the table of texts follows the player's language; one that the game changes begins empty.
// Room is the width beyond which it is made smaller.
public static partial class Kit
{
    public static readonly Color
        Ink = Color.Of("#2F3568"), Soft = Color.Of("#626EA6"), Done = Color.Of("#46C266"), Wrong = Color.Of("#C9213B");

    /// <summary>Sentences.</summary>
    public static Label Text(string text, float size = 36, Color? color = null, float room = 0, TextAlign align = TextAlign.Center) =>
        Write(text, size, room, align, new TextStyle { Face = "Plain", Color = color ?? Ink, LineHeight = 1.28f });

    /// <summary>Names, numbers, headings.</summary>
    public static Label Bold(string text, float size = 36, Color? color = null, float room = 0, TextAlign align = TextAlign.Center) =>
        Write(text, size, room, align, new TextStyle { Color = color ?? Ink, LineHeight = 1.28f });

    /// <summary>White on colour or over the game. The outline is mostly the `Line` of the tone below it.</summary>
    public static Label Bright(string text, float size, string outline = "#2F3568", float room = 0, TextAlign align = TextAlign.Center) =>
        Write(text, size, room, align, new TextStyle { Outline = Color.Of(outline) });

    /// <summary>Underlined, to be pressed. A tag in the text names what it leads to, `LinkClicked` tells it.</summary>
    public static Label Link(string text, float size = 31)
    {
        var color = Color.Of("#4257CC");
        var label = Bold(text, size, color);
        label.Catches = true;
        label.Node.Add<Fitter>();
        var line = Field(8, 3.5f, color, 1.75f).Named("Line");
        line.Slices = (2, 0, 2, 0);
        (line.Node.AnchorMin, line.Node.AnchorMax, line.Node.Extent, line.Node.Anchored) = (Side.LowerLeft, Side.LowerRight, new Vector2(0, 3.5f), new Vector2(0, -2));
        return label.Holds(line);
    }

    static Label Write(string text, float size, float room, TextAlign align, TextStyle style)
    {
        var side = align switch { TextAlign.Left => 0, TextAlign.Right => 1, _ => 0.5f };
        var node = new Node(text == "" ? "Text" : text) { Extent = new Vector2(room, 0), Pivot = new Vector2(side, 0.5f) };
        var label = node.Add<Label>(l => (l.Text, l.Size, l.Align, l.Style, l.Shrinks, l.Catches) = (text, size, align, style, room > 0, false));
        if (text != "" && LocalizationHelper.HasString(text)) node.Add<LocalizationText>(l => l.textKey = text);
        return label;
    }

    /// <summary>Keeps the rest of its looks.</summary>
    internal static void Outline(this Label label, string color)
    {
        if (label.Style.Outline != null) label.Style = label.Style with { Outline = Color.Of(color) };
    }
}
