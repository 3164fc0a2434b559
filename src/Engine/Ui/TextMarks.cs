using System.Numerics;
using SkiaSharp;

namespace Fennoway.Engine;

/// <summary>The caret and the selection of a text input, drawn over its text.</summary>
sealed class TextMarks : Graphic
{
    const float CaretWidth = 3;
    readonly SKPaint paint = new() { IsAntialias = true };

    public TextInput Input { get; set; } = null!;

    /// <summary>A text may be longer than its rectangle.</summary>
    internal override SKRect Reach
    {
        get
        {
            var reach = Input.Label is { } label ? SKRect.Union(base.Reach, label.Reach) : base.Reach;
            reach.Inflate(CaretWidth, 0);
            return reach;
        }
    }

    protected internal override void Draw(SKCanvas canvas, float alpha)
    {
        if (!Input.IsFocused || Input.Label is not { } label) return;
        var edit = Input.Edit;
        paint.Color = Color * new Color(1, 1, 1, 0.3f * alpha);
        for (var i = edit.From; i < edit.To; i++)
        {
            Vector2 from = label.CaretAt(i), to = label.CaretAt(i + 1);
            if (from.Y == to.Y) canvas.DrawRect(from.X, from.Y, to.X - from.X, label.LineHeight, paint);
        }
        if (!Input.CaretIsLit) return;
        var caret = label.CaretAt(Input.ShownCaret);
        paint.Color = Color.Fade(alpha);
        canvas.DrawRect(caret.X - CaretWidth / 2, caret.Y, CaretWidth, label.LineHeight, paint);
    }

    protected internal override void WhenDestroyed() => paint.Dispose();
}
