using SkiaSharp;

namespace Tessaro;

/// <summary>Paints a road over the lawn: its kerbs, and a dashed line in its middle.</summary>
static class RoadPainter
{
    /// <summary>Of both kerbs together.</summary>
    public const float Kerbs = 34;

    public static void Paint(SKCanvas canvas, GroundColors colors, SKPath way, float breadth)
    {
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeJoin = SKStrokeJoin.Round };
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 6))
        {
            paint.MaskFilter = blur;
            Draw(breadth + Kerbs + 2, SKColor.Parse("#822C6B45"), 4);
            paint.MaskFilter = null;
        }
        Draw(breadth + Kerbs, colors.Wall, 9);
        Draw(breadth + Kerbs, colors.Kerb);
        Draw(breadth + 6, SKColor.Parse("#98A4C4"));
        Draw(breadth, colors.Floor, 3);
        using var dash = SKPathEffect.CreateDash([34, 30], 0);
        (paint.PathEffect, paint.StrokeCap) = (dash, SKStrokeCap.Round);
        Draw(9, SKColor.Parse("#F4F7FF"));

        void Draw(float width, SKColor color, float down = 0)
        {
            (paint.StrokeWidth, paint.Color) = (width, color);
            canvas.Save();
            canvas.Translate(0, down);
            canvas.DrawPath(way, paint);
            canvas.Restore();
        }
    }
}
