using System.Numerics;
using SkiaSharp;

namespace Fennoway.Engine;

public enum TextAlign { Left, Center, Right }
public enum TextPlace { Top, Middle, Bottom }

/// <summary>Text in the node's rectangle. Tags: &lt;b&gt;, &lt;color=#RRGGBB&gt;, &lt;link=id&gt;, &lt;picture=name&gt;, &lt;size=n&gt;.</summary>
public sealed class Label : Graphic
{
    /// <summary>Everything that the lines depend on.</summary>
    readonly record struct Wish(string Text, bool HasTags, TextStyle Style, float Size, TextAlign Align, TextPlace Place, Vector2 Wrap, Vector2 Fit);

    const float SmallestShare = 0.3f;

    Wish last;
    TextDrawing? drawing;
    Sprite? sprite;

    public string Text { get; set; } = "";
    public TextStyle Style { get; set; } = new();
    public float Size { get; set; } = 36;
    public TextAlign Align { get; set; } = TextAlign.Center;
    public TextPlace Place { get; set; } = TextPlace.Middle;
    public bool Wraps { get; set; }
    /// <summary>Made smaller until it fits its rectangle.</summary>
    public bool Shrinks { get; set; }
    /// <summary>Changes often, so it is drawn live instead of being kept as an image.</summary>
    public bool IsCounter { get; set; }
    /// <summary>Tags are read; without, everything is shown as it stands, which is right for what players typed.</summary>
    public bool HasTags { get; set; } = true;
    public event Action<string>? LinkClicked;

    /// <summary>The space the text takes.</summary>
    public Vector2 Measure() => Drawing.Size;

    /// <summary>From one line to the next.</summary>
    public float LineHeight => Size * Style.LineHeight;

    /// <summary>Where the caret stands before that character: its upper end, from the rectangle's upper left, y down.</summary>
    public Vector2 CaretAt(int index)
    {
        var (caret, zero) = (Drawing.CaretAt(index), Zero);
        return new Vector2(caret.X + zero.X, caret.Y + zero.Y);
    }

    /// <summary>The place between two characters that is nearest to a point, from the rectangle's upper left, y down.</summary>
    public int IndexAt(Vector2 point)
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

    /// <summary>A press that began and ended on the same link.</summary>
    internal void Click(Vector2 pressedAt, Vector2 releasedAt)
    {
        if (LinkClicked != null && LinkAt(releasedAt) is { } link && link == LinkAt(pressedAt)) LinkClicked(link);
    }

    /// <summary>The link that is seen at that place of the world.</summary>
    public string? LinkAt(Vector2 world)
    {
        var local = Node.FromWorld(new Vector3(world, 0));
        var (size, zero) = (Node.Size, Zero);
        return Drawing.LinkAt(local.X + Node.Pivot.X * size.X - zero.X, (1 - Node.Pivot.Y) * size.Y - local.Y - zero.Y);
    }

    internal override bool IsInvisible => base.IsInvisible || string.IsNullOrEmpty(Text);

    internal override SKRect Reach
    {
        get
        {
            var reach = Drawing.Reach;
            reach.Offset(Zero);
            return reach;
        }
    }

    /// <summary>Where the text is aligned to, in the space it draws in.</summary>
    SKPoint Zero
    {
        get
        {
            var size = Node.Size;
            return new SKPoint(
                Align switch { TextAlign.Left => 0, TextAlign.Center => size.X / 2, _ => size.X },
                Place switch { TextPlace.Top => 0, TextPlace.Middle => size.Y / 2, _ => size.Y });
        }
    }

    TextDrawing Drawing
    {
        get
        {
            var size = Node.Size;
            var wish = new Wish(Text ?? "", HasTags, Style, Size, Align, Place, Wraps ? size with { Y = 0 } : default, Shrinks ? size : default);
            if (drawing != null && wish == last) return drawing;
            drawing?.Dispose();
            (last, sprite) = (wish, null);
            return drawing = new TextDrawing(Lay(wish), Style, Align, Place);
        }
    }

    static TextLayout Lay(in Wish wish)
    {
        float? wrap = wish.Wrap.X > 0 ? wish.Wrap.X : null;
        var layout = Lines(wish, wish.Size, wrap);
        for (var size = wish.Size; !Fits(layout, wish, size) && size > wish.Size * SmallestShare;)
        {
            // One line shrinks with its size; wrapped ones have to be tried.
            size *= wrap == null ? MathF.Min(0.999f, wish.Fit.X / layout.Size.X) : 0.94f;
            layout = Lines(wish, MathF.Max(size, wish.Size * SmallestShare), wrap);
        }
        return layout;
    }

    static TextLayout Lines(in Wish wish, float size, float? wrap) => new(new TaggedText(wish.Text, size, wish.HasTags), wish.Style, size, wrap);

    static bool Fits(TextLayout layout, in Wish wish, float size)
    {
        if (wish.Fit.X <= 0) return true;
        if (wish.Wrap.X <= 0) return layout.Size.X <= wish.Fit.X;
        // The free space around the lines may stand out.
        return !layout.HasCutWords && (wish.Fit.Y <= 0 || layout.Size.Y - size * 0.2f <= wish.Fit.Y);
    }

    private protected override void Prepare(Sprites sprites)
    {
        var present = Drawing;
        if (IsCounter) return;
        var scale = Sharpness(sprite, 1);
        sprite = sprite is { IsGone: false } && sprite.IsFor(scale) ? sprites.Use(sprite) : sprites.Make(present.Reach, scale, present.Draw);
    }

    private protected override void Describe(ref HashCode look)
    {
        look.Add(last);
        look.Add(IsCounter ? 0 : sprite?.Number);
    }

    protected internal override void Draw(SKCanvas canvas, float alpha)
    {
        var zero = Zero;
        if (!IsCounter && sprite != null)
        {
            Put(canvas, sprite, zero, 1, 1, Run.Get<Brush>().Image(Color * Tint, alpha));
            return;
        }
        canvas.Translate(zero.X, zero.Y);
        Drawing.Draw(canvas, (Color * Tint).Fade(Color.A * Tint.A * alpha), blurs: false);
    }

    protected internal override void WhenDestroyed() => drawing?.Dispose();
}
