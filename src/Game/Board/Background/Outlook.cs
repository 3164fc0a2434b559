using System.Numerics;
using SkiaSharp;

namespace Tessaro;

/// <summary>A bend of road with a house and a pond, for the lawn above a board that leaves much of it empty. On the ground's picture, y
/// down.</summary>
sealed class Outlook
{
    const float Breadth = 92, Room = 380;
    /// <summary>The road hangs through so far, and has left the screen before the picture ends.</summary>
    const float Lowest = 408, Bend = 0.00116f, HalfWidth = 600;

    readonly Vector2[] way = [.. Enumerable.Range(-40, 81).Select(i => i * HalfWidth / 40).Select(x => new Vector2(Ground.Width / 2 + x, Lowest - Bend * x * x))];
    readonly float end;

    Outlook(float end) => this.end = end;

    /// <summary>None where a board reaches up too far.</summary>
    public static Outlook? Above(float board) => board - Ground.BarEnd >= Room ? new Outlook(board) : null;

    public bool IsRoad(Vector2 at) => Array.Exists(way, point => Vector2.Distance(point, at) < (Breadth + RoadPainter.Kerbs) / 2);

    public void Furnish(Gardener gardener)
    {
        const float roadside = Lowest + (Breadth + RoadPainter.Kerbs) / 2;
        gardener.Put("house", new Vector2(Ground.Width / 2 - 20, 280), 1.3f, 62);
        gardener.Put("pond", new Vector2(Ground.Width / 2 + 130, (roadside + end) / 2), 0.88f, 80);
    }

    public void Paint(SKCanvas canvas, GroundColors colors)
    {
        using var path = new SKPathBuilder();
        path.AddPoly([.. way.Select(point => new SKPoint(point.X, point.Y))], false);
        using var road = path.Detach();
        RoadPainter.Paint(canvas, colors, road, Breadth);
    }
}
