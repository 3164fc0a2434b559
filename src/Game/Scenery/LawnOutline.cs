using SkiaSharp;

namespace Tessaro;

/// <summary>The edge of the lawn around the open cells, all its corners rounded.</summary>
static class LawnOutline
{
    const float Corner = 22;

    /// <summary>Columns and rows as on the board, which the lawn may go beyond; the origin is the lower left of cell (0, 0) on the canvas.</summary>
    public static SKPath Trace(Func<int, int, bool> isLawn, SKRectI cells, SKPoint origin)
    {
        var next = Sides(isLawn, cells);
        using var path = new SKPathBuilder();
        while (next.Count > 0) AddRing(path, Ring(next), origin);
        return path.Detach();
    }

    /// <summary>Every side that the lawn has towards open ground, by where it begins. The lawn lies on its left.</summary>
    static Dictionary<SKPointI, List<SKPointI>> Sides(Func<int, int, bool> isLawn, SKRectI cells)
    {
        var sides = new Dictionary<SKPointI, List<SKPointI>>();
        for (var y = cells.Top; y < cells.Bottom; y++)
            for (var x = cells.Left; x < cells.Right; x++)
            {
                if (!Lawn(x, y)) continue;
                if (!Lawn(x, y - 1)) Add(x, y, x + 1, y);
                if (!Lawn(x + 1, y)) Add(x + 1, y, x + 1, y + 1);
                if (!Lawn(x, y + 1)) Add(x + 1, y + 1, x, y + 1);
                if (!Lawn(x - 1, y)) Add(x, y + 1, x, y);
            }
        return sides;

        bool Lawn(int x, int y) => cells.Contains(x, y) && isLawn(x, y);

        void Add(int x, int y, int toX, int toY)
        {
            if (!sides.TryGetValue(new(x, y), out var from)) sides[new(x, y)] = from = [];
            from.Add(new(toX, toY));
        }
    }

    /// <summary>Takes one closed line out of the sides and gives its corners.</summary>
    static List<SKPointI> Ring(Dictionary<SKPointI, List<SKPointI>> sides)
    {
        var corners = new List<SKPointI>();
        var start = sides.Keys.First();
        var (at, way) = (start, default(SKPointI));
        do
        {
            var ahead = sides[at];
            // Where two blocks touch at a corner each keeps its own: to the left.
            var left = at + new SKSizeI(-way.Y, way.X);
            var to = ahead.Contains(left) ? left : ahead[0];
            ahead.Remove(to);
            if (ahead.Count == 0) sides.Remove(at);
            if (to - at != way) corners.Add(at);
            (way, at) = (to - at, to);
        } while (at != start);
        // It may have begun in the middle of a side.
        if (corners[1] - corners[0] is var first && first.X * way.Y == first.Y * way.X) corners.RemoveAt(0);
        return corners;
    }

    static void AddRing(SKPathBuilder path, List<SKPointI> corners, SKPoint origin)
    {
        var points = corners.ConvertAll(p => new SKPoint(origin.X + p.X * Constants.CellSize, origin.Y - p.Y * Constants.CellSize));
        var (a, b) = (points[^1], points[0]);
        path.MoveTo((a.X + b.X) / 2, (a.Y + b.Y) / 2);
        for (var i = 0; i < points.Count; i++) path.ArcTo(points[i], points[(i + 1) % points.Count], Corner);
        path.Close();
    }
}
