using SkiaSharp;

namespace Tessaro;

/// Paints a garden beside a road. Light comes from the upper left; the garden stands a little higher, so it has a wall and a shadow.
sealed class GardenPainter(GroundColors colors)
{
    const float KerbWidth = 7.5f, Lift = 5;

    /// Leaves the canvas as high as the lawn, for what grows on it.
    public void Paint(SKCanvas canvas, SKPath lawn)
    {
        PaintWall(canvas, lawn);
        canvas.Translate(0, -Lift);
        PaintLawn(canvas, lawn);
    }

    void PaintWall(SKCanvas canvas, SKPath lawn)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = SKColor.Parse("#2B3566").WithAlpha(95) };
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 5))
        {
            paint.MaskFilter = blur;
            Put(7, 11);
            paint.MaskFilter = null;
        }
        paint.Color = colors.WallLow;
        Put(0, Lift);
        paint.Color = colors.Wall;
        for (var height = 1; height <= 2 * Lift; height++) Put(0, Lift - height);

        void Put(float right, float down)
        {
            canvas.Save();
            canvas.Translate(right, down);
            canvas.DrawPath(lawn, paint);
            canvas.Restore();
        }
    }

    void PaintLawn(SKCanvas canvas, SKPath lawn)
    {
        using var kerb = new SKPaint { IsAntialias = true, Color = colors.Kerb };
        canvas.DrawPath(lawn, kerb);
        using var band = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = 2 * KerbWidth, StrokeJoin = SKStrokeJoin.Round };
        using var border = band.GetFillPath(lawn)!;
        using var grass = lawn.Op(border, SKPathOp.Difference)!;
        canvas.Save();
        canvas.ClipPath(grass, SKClipOperation.Intersect, true);
        PaintGrass(canvas);
        PaintEdge(canvas, grass);
        canvas.Restore();
    }

    /// All over the canvas.
    public void PaintGrass(SKCanvas canvas)
    {
        canvas.DrawColor(colors.Lawn);
        PaintStripes(canvas);
        PaintLight(canvas);
    }

    /// As a mower leaves them.
    void PaintStripes(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = colors.Stripe };
        canvas.Save();
        canvas.RotateDegrees(35);
        for (var x = 0; x < 2000; x += 104) canvas.DrawRect(x, -900, 52, 2900, paint);
        canvas.Restore();
    }

    /// Warm from the upper left, cool in the far corner. Only over the garden: on the road it would look like dirt.
    void PaintLight(SKCanvas canvas)
    {
        var (warm, cool) = (SKColor.Parse("#FFF3B0"), SKColor.Parse("#128A6A"));
        using var shader = SKShader.CreateLinearGradient(new SKPoint(180, 80), new SKPoint(900, 1640),
            [warm.WithAlpha(75), warm.WithAlpha(0), cool.WithAlpha(0), cool.WithAlpha(38)], [0, 0.4f, 0.6f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawPaint(paint);
    }

    /// The kerb shades the grass along its upper left.
    void PaintEdge(SKCanvas canvas, SKPath grass)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 2);
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 7, MaskFilter = blur, Color = colors.Edge.WithAlpha(130) };
        canvas.Translate(1.5f, 2.5f);
        canvas.DrawPath(grass, paint);
    }
}
