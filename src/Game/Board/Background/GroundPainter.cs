using SkiaSharp;

namespace Tessaro;

/// Paints road and garden. Light comes from the upper left; the garden stands a little higher, so it has a wall and a shadow.
/// The origin is the lower left of cell (0, 0) on the canvas.
sealed class GroundPainter(GroundColors colors, SKPoint origin, SKRect area, float roadEnd)
{
    const float Cell = Constants.CellSize, KerbWidth = 7.5f, Lift = 5;

    /// The cells of the canvas. Its border lies outside, where nobody sees the lawn end.
    static readonly SKRectI Cells = new(-12, 0, Constants.Width + 12, Constants.Height + 12);

    public SKPath LawnAround(Func<int, int, bool> isRoad)
    {
        using var path = new SKPathBuilder();
        using var garden = LawnOutline.Trace((x, y) => !isRoad(x, y), Cells, origin);
        path.AddPath(garden);
        path.AddRect(new SKRect(-200, roadEnd, area.Right + 200, area.Bottom + 200));
        return path.Detach();
    }

    public void Paint(SKCanvas canvas, SKPath lawn)
    {
        canvas.DrawColor(colors.Floor);
        PaintCells(canvas);
        PaintFinish(canvas);
        PaintWall(canvas, lawn);
        canvas.Translate(0, -Lift);
        PaintLawn(canvas, lawn);
    }

    void PaintCells(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = colors.Cell };
        for (var y = 0; y < Cells.Bottom; y++)
            for (var x = Cells.Left; x < Cells.Right; x++)
                canvas.DrawRoundRect(origin.X + x * Cell + 3, origin.Y - (y + 1) * Cell + 3, Cell - 6, Cell - 6, 12, 12, paint);
    }

    /// The chequered line that karts cross when they leave the board.
    void PaintFinish(SKCanvas canvas)
    {
        const float size = 13;
        using var paint = new SKPaint();
        for (var row = 0; row < 2; row++)
            for (var i = 0; i * size < area.Width; i++)
            {
                paint.Color = SKColor.Parse((i + row) % 2 == 0 ? "#EEF2FB" : "#98A4C4");
                canvas.DrawRect(i * size, origin.Y + 6 + row * size, size, size, paint);
            }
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
        canvas.DrawColor(colors.Lawn);
        PaintStripes(canvas);
        PaintLight(canvas);
        PaintEdge(canvas, grass);
        canvas.Restore();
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
