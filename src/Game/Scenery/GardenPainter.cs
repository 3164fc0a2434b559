using SkiaSharp;

namespace Tessaro;

/// <summary>Paints a garden beside a road. Light comes from the upper left; the garden stands a little higher, so it has a wall and a
/// shadow.</summary>
sealed class GardenPainter(GroundColors colors)
{
    const float KerbWidth = 7.5f, Lift = 5, MownDegrees = 35;

    /// <summary>Where the grass of another garden goes on in this one.</summary>
    SKMatrix stripes = SKMatrix.Identity, light = SKMatrix.Identity;

    /// <summary>Of what the mower takes in one go. Two boards that follow each other lie thirteen pairs of stripes apart.</summary>
    public float StripeWidth { get; init; } = 53.56f;
    /// <summary>From where it is warmest to where it is coolest.</summary>
    public (SKPoint Warm, SKPoint Cool) Light { get; init; } = (new SKPoint(180, 80), new SKPoint(900, 1640));

    /// <summary>For the gap between two gardens of that width: its grass goes on where the left one ends, and ends as the right one begins.</summary>
    public static GardenPainter Between(GroundColors colors, float width, float start, float end)
    {
        var painter = new GardenPainter(colors);
        var stripe = 2 * painter.StripeWidth / MathF.Cos(MownDegrees * MathF.PI / 180);
        // As many whole stripes as keep them nearly as wide as they are beside it.
        painter.stripes = Across(MathF.Round((width + end - start) / stripe) * stripe);
        painter.light = Across(0);
        return painter;

        SKMatrix Across(float next)
        {
            var scale = (end - start) / (next - width);
            return SKMatrix.CreateScaleTranslation(scale, 1, start - width * scale, 0);
        }
    }

    /// <summary>Leaves the canvas as high as the lawn, for what grows on it.</summary>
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
        for (var height = 2; height <= 2 * Lift; height += 2) Put(0, Lift - height);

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
        canvas.Save();
        canvas.ClipPath(lawn, SKClipOperation.Intersect, true);
        PaintGrass(canvas);
        PaintKerb(canvas, lawn);
        canvas.Restore();
    }

    /// <summary>It shades the grass, most of all along its upper left.</summary>
    void PaintKerb(SKCanvas canvas, SKPath lawn)
    {
        const float shade = 3.5f;
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke };
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 2))
        {
            (paint.StrokeWidth, paint.Color, paint.MaskFilter) = (2 * (KerbWidth + shade), colors.Edge.WithAlpha(130), blur);
            canvas.Translate(1.5f, 2.5f);
            canvas.DrawPath(lawn, paint);
            canvas.Translate(-1.5f, -2.5f);
            paint.MaskFilter = null;
        }
        (paint.StrokeWidth, paint.Color) = (2 * KerbWidth, colors.Kerb);
        canvas.DrawPath(lawn, paint);
    }

    /// <summary>All over the canvas.</summary>
    public void PaintGrass(SKCanvas canvas)
    {
        canvas.DrawColor(colors.Lawn);
        PaintStripes(canvas);
        PaintLight(canvas);
    }

    /// <summary>As a mower leaves them.</summary>
    void PaintStripes(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = colors.Stripe };
        canvas.Save();
        canvas.Concat(stripes);
        canvas.RotateDegrees(MownDegrees);
        for (var x = 0f; x < 2500; x += 2 * StripeWidth) canvas.DrawRect(x, -1100, StripeWidth, 3100, paint);
        canvas.Restore();
    }

    /// <summary>Only over the garden: on the road it would look like dirt.</summary>
    void PaintLight(SKCanvas canvas)
    {
        var (warm, cool) = (colors.Sun, colors.Shade);
        using var shader = SKShader.CreateLinearGradient(Light.Warm, Light.Cool,
            [warm.WithAlpha(75), warm.WithAlpha(0), cool.WithAlpha(0), cool.WithAlpha(38)], [0, 0.4f, 0.6f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        canvas.Save();
        canvas.Concat(light);
        canvas.DrawPaint(paint);
        canvas.Restore();
    }
}
