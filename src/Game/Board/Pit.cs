using SkiaSharp;

namespace Tessaro;

/// <summary>The recess of a blocked piece: see-through, so that it suits the floor of every theme.</summary>
static class Pit
{
    const float Size = Constants.CellSize;

    public static readonly Picture Picture = Picture.Painted(Size, Size, canvas =>
    {
        using var hollow = new SKRoundRect(new SKRect(4, 3, Size - 4, Size - 3), 13);
        using var fill = new SKPaint { IsAntialias = true, Color = SKColor.Parse("#4A5A94").WithAlpha(60) };
        canvas.DrawRoundRect(hollow, fill);
        canvas.ClipRoundRect(hollow, SKClipOperation.Intersect, true);
        // The upper left wall keeps the light off.
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 3);
        using var wall = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 8, MaskFilter = blur, Color = SKColor.Parse("#4A5584").WithAlpha(90) };
        canvas.DrawRoundRect(new SKRect(2, 1, Size + 2, Size + 3), 15, 15, wall);
    });
}
