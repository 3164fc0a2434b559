using System.Numerics;
using SkiaSharp;
using Tessaro;

namespace Fennoway.Game;

/// The road that leads from level to level, with the land on both sides. It swings from side to side, a full swing in two rows.
static class MapRoad
{
    /// Between two levels.
    public const float Row = 250;
    public const float HalfWidth = 88;
    const float Swing = 58, Width = 900, Height = 1560;
    /// Where a level stands on the left of its swing, from the upper edge.
    const float First = 936;

    public static Vector2 PlaceOf(int rowsAhead) => new(rowsAhead % 2 == 0 ? -Swing : Swing, Height / 2 - First + rowsAhead * Row);

    public static readonly Picture Picture = Picture.Painted(Width, Height, Paint);

    static float X(float y) => Width / 2 - Swing * MathF.Cos(MathF.PI * (y - First) / Row);

    static void Paint(SKCanvas canvas)
    {
        var colors = GroundColors.Of(ThemeType.Normal);
        canvas.DrawColor(colors.Floor);
        PaintMiddle(canvas, colors);
        using var road = Outline();
        using var page = new SKPathBuilder();
        page.AddRect(new SKRect(-60, -60, Width + 60, Height + 60));
        using var all = page.Detach();
        using var garden = all.Op(road, SKPathOp.Difference)!;
        new GardenPainter(colors).Paint(canvas, garden);
        foreach (var (name, x, y, scale) in Scenery) Plants.Paint(canvas, name, new Vector2(x, y), scale, ThemeType.Normal);
    }

    /// A lighter strip, and the dashed line.
    static void PaintMiddle(SKCanvas canvas, GroundColors colors)
    {
        using var line = new SKPathBuilder();
        line.AddPoly([.. Heights.Select(y => new SKPoint(X(y), y))], false);
        using var way = line.Detach();
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round, StrokeWidth = 124, Color = colors.Cell };
        canvas.DrawPath(way, paint);
        using var dash = SKPathEffect.CreateDash([26, 36.5f], 8);
        (paint.PathEffect, paint.StrokeWidth, paint.Color) = (dash, 9, SKColors.White);
        canvas.DrawPath(way, paint);
    }

    static SKPath Outline()
    {
        var edges = Heights.Select(y =>
        {
            var slope = (X(y + 1) - X(y - 1)) / 2;
            var across = new SKPoint(HalfWidth / MathF.Sqrt(1 + slope * slope), -HalfWidth * slope / MathF.Sqrt(1 + slope * slope));
            var middle = new SKPoint(X(y), y);
            return (Left: middle - across, Right: middle + across);
        }).ToArray();
        using var path = new SKPathBuilder();
        path.AddPoly([.. edges.Select(edge => edge.Left), .. edges.Reverse().Select(edge => edge.Right)], true);
        return path.Detach();
    }

    static IEnumerable<float> Heights => Enumerable.Range(0, 287).Select(i => i * 6f - 80);

    static readonly (string Name, float X, float Y, float Scale)[] Scenery =
    [
        ("flowers", 270, 330, 1.35f), ("flowers-pink", 650, 150, 1.35f), ("flowers-pink", 750, 610, 1.35f), ("flowers-pink", 130, 560, 1.35f),
        ("flowers", 650, 1090, 1.35f), ("flowers", 240, 1060, 1.35f), ("flowers-pink", 150, 1110, 1.35f), ("flowers-pink", 750, 1240, 1.35f),
        ("flowers-pink", 680, 800, 1.35f), ("flowers", 240, 130, 1.35f), ("pond", 198, 800, 1.08f), ("stone", 218, 934, 0.9f),
        ("tree-a", 130, 700, 1.1f), ("tree-b", 120, 884, 0.9f), ("bush", 280, 742, 0.9f), ("tree-pink", 744, 744, 1.25f), ("tree-a", 780, 822, 1),
        ("bush", 690, 716, 0.9f), ("tree-a", 730, 400, 1.2f), ("tree-b", 784, 470, 1), ("bush", 664, 372, 0.8f), ("tree-b", 150, 360, 1.1f),
        ("tree-pink", 130, 440, 0.9f), ("bush", 200, 420, 0.8f), ("tree-a", 710, 1090, 1.15f), ("tree-b", 780, 1150, 1.1f),
        ("tree-pink", 140, 1010, 1.1f), ("tree-a", 120, 1230, 1.2f), ("stone", 730, 940, 1), ("lamp", 286, 560, 1), ("lamp", 630, 1060, 1),
        ("house", 202, 628, 1.5f), ("bush", 144, 652, 0.9f), ("house", 696, 606, 1.35f), ("bush", 748, 634, 0.8f),
        // Only seen on wide screens.
        ("tree-b", 30, 240, 1.1f), ("tree-a", 40, 760, 1.2f), ("tree-pink", 30, 1330, 1), ("tree-a", 868, 250, 1.1f), ("tree-pink", 866, 980, 1.1f),
    ];
}
