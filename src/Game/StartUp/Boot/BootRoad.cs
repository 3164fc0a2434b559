using System.Numerics;
using SkiaSharp;
using Tessaro;

namespace Fennoway.Game;

/// <summary>The landscape behind the name of the game, and the way through it.</summary>
static class BootRoad
{
    const float Width = 900, Height = 1560, Breadth = 148;

    public static readonly Picture Picture = Picture.Painted(Width, Height, Paint);

    static SKPath Way()
    {
        using var way = new SKPathBuilder();
        way.MoveTo(1040, 560);
        way.CubicTo(800, 560, 650, 560, 520, 590);
        way.CubicTo(320, 640, 160, 650, 190, 800);
        way.CubicTo(220, 940, 420, 870, 490, 980);
        way.CubicTo(560, 1110, 490, 1190, 330, 1200);
        way.CubicTo(210, 1208, 110, 1200, -140, 1260);
        return way.Detach();
    }

    /// <summary>Places along the middle line and where they lead, from the middle of the picture, at even steps from the first to the last.</summary>
    public static (Vector2 Place, Vector2 Ahead)[] Steps(int count)
    {
        using var way = Way();
        using var measure = new SKPathMeasure(way);
        return [.. Enumerable.Range(0, count).Select(i =>
        {
            measure.GetPositionAndTangent(measure.Length * i / (count - 1), out var place, out var ahead);
            return (new Vector2(place.X - Width / 2, Height / 2 - place.Y), new Vector2(ahead.X, -ahead.Y));
        })];
    }

    static void Paint(SKCanvas canvas)
    {
        var colors = GroundColors.Of(ThemeType.Normal);
        new GardenPainter(colors).PaintGrass(canvas);
        Plants.Paint(canvas, "pond", new Vector2(780, 1104), 1.35f, ThemeType.Normal);
        using (var way = Way()) RoadPainter.Paint(canvas, colors, way, Breadth);
        foreach (var (name, x, y, scale) in Scenery) Plants.Paint(canvas, name, new Vector2(x, y), scale, ThemeType.Normal);
    }

    static readonly (string Name, float X, float Y, float Scale)[] Scenery =
    [
        ("tree-a", 126, 110, 1.3f), ("tree-b", 208, 66, 0.95f), ("tree-pink", 766, 96, 1.25f), ("tree-b", 694, 56, 0.85f), ("bush", 286, 96, 1.1f),
        ("bush", 624, 92, 1), ("tree-a", 112, 520, 1.15f), ("tree-pink", 186, 552, 0.8f), ("tree-b", 730, 712, 1.2f), ("tree-a", 650, 752, 1.35f),
        ("tree-pink", 754, 800, 1.05f), ("bush", 566, 772, 1.1f), ("bush", 340, 758, 1.1f), ("tree-b", 408, 770, 0.8f), ("tree-a", 150, 1040, 1.35f),
        ("tree-pink", 238, 1074, 0.95f), ("tree-b", 314, 1034, 0.95f), ("bush", 376, 1066, 1), ("tree-a", 758, 1278, 1.4f), ("tree-b", 670, 1296, 1),
        ("tree-pink", 570, 1276, 0.9f), ("bush", 490, 1292, 1), ("tree-a", 130, 1400, 1.1f), ("tree-pink", 780, 1500, 1.1f), ("tree-b", 710, 1540, 0.9f),
        ("tree-b", 120, 1530, 1.2f), ("tree-a", 210, 1556, 0.9f),
        ("flowers", 340, 470, 1.4f), ("flowers-pink", 610, 448, 1.4f), ("flowers", 470, 822, 1.4f), ("flowers-pink", 784, 900, 1.4f),
        ("flowers", 610, 900, 1.4f), ("flowers", 330, 1340, 1.4f), ("flowers-pink", 420, 1540, 1.4f), ("flowers", 560, 1510, 1.4f),
        // Only seen on wide screens.
        ("tree-pink", 40, 300, 1.1f), ("tree-a", 50, 820, 1.2f), ("tree-b", 866, 330, 1.2f), ("tree-a", 850, 960, 1), ("tree-pink", 36, 1420, 1),
    ];
}
