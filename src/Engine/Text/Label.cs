using SkiaSharp;

namespace Fennoway.Engine;

public enum TextAlign { Left, Center, Right }
public enum TextPlace { Top, Middle, Bottom }

/// Text in the node's rectangle. Tags: <b>, <color=#RRGGBB>, <link=id>, <picture=name>, <size=n>.
public sealed class Label : Graphic
{
    public string Text { get; set; } = "";
    public TextStyle Style { get; set; } = new();
    public float Size { get; set; } = 36;
    public TextAlign Align { get; set; } = TextAlign.Center;
    public TextPlace Place { get; set; } = TextPlace.Middle;
    public bool Wraps { get; set; }
    /// Made smaller until it fits its rectangle.
    public bool Shrinks { get; set; }
    /// Changes often, so it is drawn live instead of being kept as an image.
    public bool IsCounter { get; set; }
    /// The space the text takes.
    public System.Numerics.Vector2 Measure() => throw new NotImplementedException();
    /// Where the caret stands before that character: its upper end, from the rectangle's upper left, y down.
    public System.Numerics.Vector2 CaretAt(int index)
    {
        var before = Text.AsSpan(0, Math.Clamp(index, 0, Text.Length));
        var start = before.LastIndexOf('\n') + 1;
        return new((before.Length - start) * Size / 2, before.Count('\n') * LineHeight);
    }

    /// The place between two characters that is nearest to a point, from the rectangle's upper left, y down.
    public int IndexAt(System.Numerics.Vector2 point)
    {
        var nearest = 0;
        for (var i = 1; i <= Text.Length; i++)
            if (Distance(i) < Distance(nearest)) nearest = i;
        return nearest;

        float Distance(int index)
        {
            var caret = CaretAt(index);
            return MathF.Abs(caret.Y + LineHeight / 2 - point.Y) * 1000 + MathF.Abs(caret.X - point.X);
        }
    }

    /// From one line to the next.
    public float LineHeight => Size * Style.LineHeight;
    public event Action<string>? LinkClicked;
    internal void ClickLink(string id) => LinkClicked?.Invoke(id);

    protected internal override void Draw(SKCanvas canvas, float alpha) { }
}
