using SkiaSharp;

namespace Tessaro;

/// <summary>Paints the road with its cells and the garden around it.
/// The origin is the lower left of cell (0, 0) on the canvas.</summary>
sealed class GroundPainter(GroundColors colors, SKPoint origin, SKRect area, float roadEnd)
{
    const float Cell = Constants.CellSize;

    /// <summary>From the upper edge of the row of slots to the end of the road.</summary>
    const float RowHeight = 128;

    /// <summary>The cells of the canvas. Its border lies outside, where nobody sees the lawn end.</summary>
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
        PaintArrows(canvas);
        new GardenPainter(colors).Paint(canvas, lawn);
    }

    void PaintCells(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = colors.Cell };
        for (var y = 0; y < Cells.Bottom; y++)
            for (var x = Cells.Left; x < Cells.Right; x++)
                PaintCell(canvas, origin.X + x * Cell, origin.Y - (y + 1) * Cell, paint);
    }

    static void PaintCell(SKCanvas canvas, float x, float y, SKPaint paint) =>
        canvas.DrawRoundRect(x + 3, y + 3, Cell - 6, Cell - 6, 12, 12, paint);

    /// <summary>These cells alone, with the road around them, on a white rim.</summary>
    public static Picture Stage(GroundColors colors, IReadOnlyCollection<SKPointI> cells)
    {
        const float rim = 9;
        var area = new SKRectI(cells.Min(c => c.X), cells.Min(c => c.Y), cells.Max(c => c.X) + 1, cells.Max(c => c.Y) + 1);
        var (width, height) = (area.Width * Cell + 2 * rim, area.Height * Cell + 2 * rim);
        var origin = new SKPoint(rim - area.Left * Cell, height - rim + area.Top * Cell);
        return Picture.Painted(width, height, canvas =>
        {
            using var road = LawnOutline.Trace((x, y) => cells.Contains(new(x, y)), area, origin);
            using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White, Style = SKPaintStyle.StrokeAndFill, StrokeWidth = 2 * rim };
            canvas.DrawPath(road, paint);
            (paint.Color, paint.Style) = (colors.Floor, SKPaintStyle.Fill);
            canvas.DrawPath(road, paint);
            paint.Color = colors.Cell;
            foreach (var cell in cells) PaintCell(canvas, origin.X + cell.X * Cell, origin.Y - (cell.Y + 1) * Cell, paint);
        });
    }

    /// <summary>They lead to the row where it lies far below the board.</summary>
    void PaintArrows(SKCanvas canvas)
    {
        const float belowFinish = 34, between = 46, halfWidth = 44, height = 26;
        var (top, bottom) = (origin.Y + belowFinish, roadEnd - RowHeight);
        var count = (int)((bottom - top - height) / between);
        using var paint = new SKPaint
        {
            IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 15, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round,
        };
        for (var i = 0; i < count; i++)
        {
            var tip = (top + bottom + height) / 2 + (i - (count - 1) / 2f) * between;
            paint.Color = SKColors.White.WithAlpha((byte)(255 * (0.4f + 0.23f * i / MathF.Max(count - 1, 1))));
            using var path = new SKPathBuilder();
            path.AddPoly([new(area.MidX - halfWidth, tip - height), new(area.MidX, tip), new(area.MidX + halfWidth, tip - height)], false);
            using var arrow = path.Detach();
            canvas.DrawPath(arrow, paint);
        }
    }

    /// <summary>The chequered line that karts cross when they leave the board.</summary>
    void PaintFinish(SKCanvas canvas)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(0, origin.Y);
        path.LineTo(area.Width, origin.Y);
        using var exit = path.Detach();
        PaintFinish(canvas, exit);
    }

    /// <summary>Just below the exit of a board.</summary>
    public static void PaintFinish(SKCanvas canvas, SKPath exit)
    {
        const float size = 13, below = 6;
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = size };
        for (var row = 0; row < 2; row++)
        {
            canvas.Save();
            canvas.Translate(0, below + (row + 0.5f) * size);
            (paint.Color, paint.PathEffect) = (SKColor.Parse("#98A4C4"), null);
            canvas.DrawPath(exit, paint);
            using var squares = SKPathEffect.CreateDash([size, size], row * size);
            (paint.Color, paint.PathEffect) = (SKColor.Parse("#EEF2FB"), squares);
            canvas.DrawPath(exit, paint);
            canvas.Restore();
            paint.PathEffect = null;
        }
    }
}
