using System.Numerics;
using SkiaSharp;
using Tessaro;

namespace Fennoway.Game;

/// <summary>The road and the land on both sides of eight levels, which repeats for ever. Counted from the upper left, y down.</summary>
static class MapLand
{
    public const float Width = 900, Height = 8 * MapRoad.Row;
    const float Middle = Width / 2, Border = 60;
    /// <summary>Eleven of them, one light and one dark, fit into the height along the mower's way.</summary>
    const float MownStripe = 52.143f;
    const float Dash = 26;
    const int DashesPerSwing = 9;

    public static readonly Picture Picture = Picture.Painted(Width, Height, Paint);

    static void Paint(SKCanvas canvas)
    {
        var colors = GroundColors.Of(ThemeType.Normal);
        canvas.DrawColor(colors.Floor);
        PaintMiddle(canvas, colors);
        using var garden = AllButRoad();
        // Lit from the left only, so that the lower edge goes on where the upper one begins.
        new GardenPainter(colors) { StripeWidth = MownStripe, Light = (new SKPoint(60, 0), new SKPoint(Width, 0)) }.Paint(canvas, garden);
        foreach (var (name, x, y, scale) in Scenery)
            foreach (var copy in new[] { y - Height, y, y + Height })
                if (copy is > -Border and < Height + Border) Plants.Paint(canvas, name, new Vector2(x, copy), scale, ThemeType.Normal);
    }

    /// <summary>A lighter strip, and the dashed line.</summary>
    static void PaintMiddle(SKCanvas canvas, GroundColors colors)
    {
        using var way = Line(-2 * MapRoad.Row, Height + 2 * MapRoad.Row);
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round, StrokeWidth = 124, Color = colors.Cell };
        canvas.DrawPath(way, paint);
        using var swing = Line(0, 2 * MapRoad.Row);
        using var measure = new SKPathMeasure(swing);
        var dashAndGap = measure.Length / DashesPerSwing;
        // Each line across the road hides a dash or lies in a gap.
        using var dashes = SKPathEffect.CreateDash([Dash, dashAndGap - Dash], Dash / 2 - dashAndGap / 4);
        (paint.PathEffect, paint.StrokeWidth, paint.Color) = (dashes, 9, SKColors.White);
        canvas.DrawPath(way, paint);
    }

    static SKPath Line(float from, float to)
    {
        using var line = new SKPathBuilder();
        line.AddPoly([.. Heights(from, to).Select(y => new SKPoint(X(y), y))], false);
        return line.Detach();
    }

    static SKPath AllButRoad()
    {
        var edges = Heights(-Border, Height + Border).Select(y =>
        {
            var slope = (X(y + 1) - X(y - 1)) / 2;
            var across = new SKPoint(1, -slope);
            var half = MapRoad.HalfWidth / MathF.Sqrt(1 + slope * slope);
            return (Left: new SKPoint(X(y) - half * across.X, y - half * across.Y), Right: new SKPoint(X(y) + half * across.X, y + half * across.Y));
        }).ToArray();
        using var path = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        path.AddRect(new SKRect(-Border, -Border, Width + Border, Height + Border));
        path.AddPoly([.. edges.Select(edge => edge.Left), .. edges.Reverse().Select(edge => edge.Right)], true);
        return path.Detach();
    }

    static float X(float y) => Middle + MapRoad.XAt(Height - y);

    static IEnumerable<float> Heights(float from, float to)
    {
        const float step = 5;
        for (var i = 0; i <= (to - from) / step; i++) yield return from + i * step;
    }

    /// <summary>Levels stand at 125, 375 and so on: their signs on the left of the road at the first, on the right at the next.</summary>
    static readonly (string Name, float X, float Y, float Scale)[] Scenery =
    [
        // A village at a pond.
        ("flowers", 240, 69, 1.35f), ("flowers-pink", 650, 89, 1.35f), ("flowers", 270, 269, 1.35f), ("flowers-pink", 130, 499, 1.35f),
        ("flowers-pink", 750, 549, 1.35f), ("flowers-pink", 680, 739, 1.35f), ("flowers", 240, 999, 1.35f), ("flowers", 650, 1029, 1.35f),
        ("flowers-pink", 150, 1049, 1.35f), ("flowers-pink", 750, 1179, 1.35f),
        ("pond", 198, 739, 1.08f), ("stone", 218, 873, 0.9f), ("stone", 730, 879, 1),
        ("tree-b", 150, 299, 1.1f), ("tree-pink", 130, 379, 0.9f), ("bush", 200, 359, 0.8f),
        ("tree-a", 730, 339, 1.2f), ("tree-b", 784, 409, 1), ("bush", 664, 311, 0.8f),
        ("lamp", 286, 499, 1), ("house", 202, 567, 1.5f), ("bush", 144, 591, 0.9f), ("house", 696, 545, 1.35f), ("bush", 748, 573, 0.8f),
        ("tree-a", 130, 639, 1.1f), ("bush", 280, 681, 0.9f), ("tree-b", 120, 823, 0.9f),
        ("bush", 690, 655, 0.9f), ("tree-pink", 744, 683, 1.25f), ("tree-a", 780, 761, 1),
        ("tree-pink", 140, 949, 1.1f), ("lamp", 630, 999, 1), ("tree-a", 710, 1029, 1.15f), ("tree-b", 780, 1089, 1.1f), ("tree-a", 120, 1169, 1.2f),
        // A lake behind an orchard.
        ("flowers", 236, 1290, 1.35f), ("flowers-pink", 220, 1556, 1.35f), ("flowers", 650, 1664, 1.35f), ("flowers-pink", 214, 1842, 1.35f),
        ("pond", 712, 1478, 0.98f), ("stone", 646, 1384, 0.8f), ("tree-pink", 776, 1386, 1.05f), ("bush", 640, 1556, 0.85f), ("tree-b", 784, 1576, 1),
        ("lamp", 266, 1462, 1), ("house", 190, 1440, 1.4f), ("bush", 142, 1470, 0.85f), ("tree-a", 124, 1364, 1.05f),
        ("tree-pink", 196, 1648, 1.15f), ("tree-pink", 124, 1700, 0.95f), ("bush", 240, 1694, 0.8f), ("stone", 160, 1790, 1),
        ("lamp", 624, 1752, 1), ("house", 706, 1768, 1.35f), ("tree-a", 782, 1728, 1.1f), ("bush", 762, 1800, 0.85f),
        ("tree-a", 136, 1902, 1.2f), ("bush", 204, 1934, 0.85f), ("tree-b", 706, 1908, 1.1f), ("tree-a", 776, 1956, 1.1f), ("bush", 654, 1940, 0.85f),
        // Only seen on wide screens.
        ("tree-b", 30, 179, 1.1f), ("tree-a", 868, 189, 1.1f), ("tree-a", 40, 699, 1.2f), ("tree-pink", 866, 919, 1.1f), ("tree-pink", 30, 1269, 1),
        ("tree-a", 862, 1280, 1.1f), ("tree-b", 36, 1560, 1.15f), ("tree-a", 868, 1646, 1), ("tree-pink", 34, 1830, 1.1f), ("tree-b", 864, 1860, 1.1f),
    ];
}
