using System.Numerics;
using SkiaSharp;

namespace Fennoway.Engine;

/// <summary>A laid out text, ready to be drawn: (0, 0) is where it is aligned to, in the middle, at the top or at the bottom of its lines.</summary>
sealed class TextDrawing : IDisposable
{
    /// <summary>The widest outline, in units; more would close the letters.</summary>
    const float MostOutline = 14;

    readonly record struct Piece(SKTextBlob Letters, float X, float Y, Color? Color, float Outline);

    readonly TextLayout layout;
    readonly TextStyle style;
    readonly TextAlign align;
    readonly float top;
    readonly List<Piece> pieces = [];
    readonly List<(Picture Picture, SKRect Place)> pictures = [];
    readonly List<(string Id, SKRect Place)> links = [];
    readonly SKPaint paint = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };

    public TextDrawing(TextLayout layout, TextStyle style, TextAlign align, TextPlace place)
    {
        (this.layout, this.style, this.align, Size) = (layout, style, align, layout.Size);
        top = place switch { TextPlace.Top => 0, TextPlace.Middle => -Size.Y / 2, _ => -Size.Y };
        foreach (var line in layout.Lines)
        {
            var x = Left(line.Width);
            foreach (var run in line.Runs)
            {
                Add(run, x, top + line.Top + line.Height / 2, line.Height);
                x += run.Width;
            }
        }
        // Marks, tails and the outline stand out of the lines.
        var beyond = layout.Lines.Max(l => l.Height) * 0.4f + (style.Shadow is { } s ? s.Blur * 3 + MathF.Max(MathF.Abs(s.Right), MathF.Abs(s.Down)) : 0);
        var left = Left(Size.X);
        Reach = new SKRect(left - beyond, top - beyond, left + Size.X + beyond, top + Size.Y + beyond);
    }

    public Vector2 Size { get; }
    public SKRect Reach { get; }

    public string? LinkAt(float x, float y)
    {
        foreach (var (id, place) in links)
            if (place.Contains(x, y)) return id;
        return null;
    }

    float Left(float width) => align switch { TextAlign.Left => 0, TextAlign.Center => -width / 2, _ => -width };

    /// <summary>The upper end of the caret before that character.</summary>
    public SKPoint CaretAt(int index)
    {
        var line = layout.Lines[0];
        foreach (var next in layout.Lines)
            if (next.Start <= index) line = next;
        var x = Left(line.Width);
        foreach (var run in line.Runs)
        {
            if (index >= run.Start && index < run.End) return new SKPoint(x + run.CaretAt(index), top + line.Top);
            x += run.Width;
        }
        // Behind the last: where the text runs to.
        var last = line.Runs.MaxBy(r => r.End);
        return new SKPoint(last is { Level: 1 } ? Left(line.Width) : x, top + line.Top);
    }

    void Add(TextRun run, float x, float middle, float height)
    {
        if (run.Part.Link != null) links.Add((run.Part.Link, SKRect.Create(x, middle - height / 2, run.Width, height)));
        if (run.Picture != null) pictures.Add((run.Picture, SKRect.Create(x, middle - run.Part.Size * 0.55f, run.Width, run.Part.Size * 1.1f)));
        if (run.Face == null || run.Glyphs.Length == 0) return;
        using var font = run.Face.At(run.Part.Size);
        using var builder = new SKTextBlobBuilder();
        builder.AddPositionedRun(run.Glyphs, font, run.Places);
        if (builder.Build() is not { } letters) return;
        // Centred by the height of the capitals.
        var outline = style.Outline == null ? 0 : MathF.Min(run.Part.Size * style.OutlineWidth, MostOutline);
        pieces.Add(new Piece(letters, x, middle + run.Part.Size * CapHeight / 2, run.Part.Color, outline));
    }

    /// <summary>Of the game's first face, as a share of the size; the others sit on the same line.</summary>
    static float CapHeight => Run.Get<Faces>().CapHeight;

    public void Draw(SKCanvas canvas) => Draw(canvas, Color.White, blurs: true);

    /// <summary>The outline lies below all letters and a little lower, so that it looks like a front wall.</summary>
    public void Draw(SKCanvas canvas, Color tint, bool blurs)
    {
        if (style.Shadow is { } shadow) DrawShadow(canvas, shadow, tint, blurs);
        DrawLetters(canvas, tint);
    }

    void DrawLetters(SKCanvas canvas, Color tint)
    {
        if (style.Outline is { } around)
        {
            paint.Style = SKPaintStyle.StrokeAndFill;
            paint.Color = around * tint;
            foreach (var p in pieces)
            {
                paint.StrokeWidth = p.Outline;
                canvas.DrawText(p.Letters, p.X, p.Y + p.Outline * 0.25f, paint);
            }
        }
        paint.Style = SKPaintStyle.Fill;
        foreach (var p in pieces)
        {
            paint.Color = (p.Color ?? style.Color) * tint;
            canvas.DrawText(p.Letters, p.X, p.Y, paint);
        }
        foreach (var (picture, place) in pictures)
        {
            canvas.Save();
            canvas.Translate(place.Left, place.Top);
            canvas.Scale(place.Width / picture.Size.X, place.Height / picture.Size.Y);
            picture.Draw(canvas);
            canvas.Restore();
        }
    }

    void DrawShadow(SKCanvas canvas, Shadow shadow, Color tint, bool blurs)
    {
        var blur = blurs ? shadow.Blur : 0;
        using var drop = SKImageFilter.CreateDropShadowOnly(shadow.Right, shadow.Down, blur, blur, shadow.Color * tint);
        using var below = new SKPaint { ImageFilter = drop };
        canvas.SaveLayer(below);
        DrawLetters(canvas, Color.White);
        canvas.Restore();
    }

    public void Dispose()
    {
        foreach (var p in pieces) p.Letters.Dispose();
        paint.Dispose();
    }
}
