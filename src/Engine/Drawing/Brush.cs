using SkiaSharp;

namespace Fennoway.Engine;

/// <summary>Paints that are kept, so that a frame makes none.</summary>
sealed class Brush
{
    const int MostTints = 500;
    public static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear), Exact = new(SKFilterMode.Nearest);

    // Sprites have a clear border, so their edges are smooth without help.
    readonly SKPaint image = new(), plain = new() { IsAntialias = true };
    readonly Dictionary<SKColor, SKColorFilter> tints = [];

    /// <summary>For sprites: multiplied with the colour and faded.</summary>
    public SKPaint Image(Color color, float alpha)
    {
        image.Color = Color.White.Fade(color.A * alpha);
        image.ColorFilter = color is { R: 1, G: 1, B: 1 } ? null : Tint(color.Fade(1));
        return image;
    }

    public SKPaint Plain(Color color, float alpha)
    {
        plain.Color = color.Fade(color.A * alpha);
        return plain;
    }

    /// <summary>Puts the sprite's pixels around (0, 0). Pixels that are copied as they are need no smoothing, which on the graphics card
    /// costs several times as much.</summary>
    public void Draw(SKCanvas canvas, Sprite sprite, bool isCopy, SKPaint paint)
    {
        var from = (SKRect)sprite.Source;
        var to = from;
        to.Offset(-sprite.Zero.X, -sprite.Zero.Y);
        canvas.DrawImage(sprite.Sheet.Image, from, to, isCopy ? Exact : Smooth, paint);
    }

    SKColorFilter Tint(SKColor color)
    {
        if (tints.TryGetValue(color, out var filter)) return filter;
        if (tints.Count >= MostTints)
        {
            image.ColorFilter = null;
            foreach (var old in tints.Values) old.Dispose();
            tints.Clear();
        }
        return tints[color] = SKColorFilter.CreateBlendMode(color, SKBlendMode.Modulate);
    }
}
