using SkiaSharp;

namespace Fennoway.Engine;

/// A drawing turned into pixels: a part of a sheet.
sealed class Sprite
{
    int painted;

    public required SpriteSheet Sheet { get; init; }
    /// Its pixels on the sheet, with a clear border of one.
    public required SKRectI Source { get; init; }
    /// Where the drawing's (0, 0) lies on the sheet.
    public required SKPoint Zero { get; init; }
    /// Pixels for one unit of the drawing.
    public required float Scale { get; init; }
    /// No other one has had it.
    public required int Number { get; init; }
    /// What its pixels are made from, until they are.
    public SKPicture? Notes { get; set; }
    public int LastUsed { get; set; }
    /// Its place on the sheet was given to others: it has to be drawn anew.
    public bool IsGone { get; private set; }

    public bool IsFor(float scale) => MathF.Abs(Scale / scale - 1) < 0.002f;

    /// What it covers in units of the drawing.
    public SKRect Reach => new((Source.Left - Zero.X) / Scale, (Source.Top - Zero.Y) / Scale, (Source.Right - Zero.X) / Scale, (Source.Bottom - Zero.Y) / Scale);

    /// What has to be painted next; empty when all is, or when nobody wants it any more.
    public SKRectI NextStrip()
    {
        if (Notes == null) return SKRectI.Empty;
        var strip = Strips.First(Source with { Top = Source.Top + painted });
        painted = strip.Bottom - Source.Top;
        return strip;
    }

    /// After each strip: the last one ends it.
    public void Finish()
    {
        if (Notes == null || painted < Source.Height) return;
        Forget();
        Sheet.Renew();
    }

    public void Drop()
    {
        IsGone = true;
        Forget();
    }

    void Forget()
    {
        Notes?.Dispose();
        Notes = null;
    }
}
