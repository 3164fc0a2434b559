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
    public event Action<string>? LinkClicked;
    internal void ClickLink(string id) => LinkClicked?.Invoke(id);

    protected internal override void Draw(SKCanvas canvas, float alpha) { }
}
