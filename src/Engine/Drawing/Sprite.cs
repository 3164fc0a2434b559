using SkiaSharp;

namespace Fennoway.Engine;

/// <summary>A drawing turned into pixels: a part of a sheet.</summary>
sealed class Sprite
{
    int painted;

    public required SpriteSheet Sheet { get; init; }
    /// <summary>Its pixels on the sheet, with a border of one that is clear unless the drawing fills all.</summary>
    public required SKRectI Source { get; init; }
    /// <summary>Where the drawing's (0, 0) lies on the sheet.</summary>
    public required SKPoint Zero { get; init; }
    /// <summary>Pixels for one unit of the drawing.</summary>
    public required float Scale { get; init; }
    /// <summary>No other one has had it.</summary>
    public required int Number { get; init; }
    /// <summary>What its pixels are made from, until they are.</summary>
    public SKPicture? Notes { get; set; }
    public int LastUsed { get; set; }
    /// <summary>Its place on the sheet was given to others: it has to be drawn anew.</summary>
    public bool IsGone { get; private set; }

    public bool IsFor(float scale) => MathF.Abs(Scale / scale - 1) < 0.002f;

    /// <summary>What it covers in units of the drawing.</summary>
    public SKRect Reach => new((Source.Left - Zero.X) / Scale, (Source.Top - Zero.Y) / Scale, (Source.Right - Zero.X) / Scale, (Source.Bottom - Zero.Y) / Scale);

    /// <summary>What has to be painted next; empty when all is, or when nobody wants it any more.</summary>
    public SKRectI NextStrip()
    {
        if (Notes == null) return SKRectI.Empty;
        var strip = Strips.First(Source with { Top = Source.Top + painted });
        painted = strip.Bottom - Source.Top;
        return strip;
    }

    /// <summary>After each strip: the last one ends it.</summary>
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
