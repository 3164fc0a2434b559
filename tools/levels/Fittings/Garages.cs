namespace Fennoway.Levels;

/// Builds garages where a wall has room for one: in a bay of the garden, or at the end of a lane.
static class Garages
{
    public static bool Add(Drawing drawing, Random luck)
    {
        var bays = Places(drawing).OrderByDescending(bay => bay.Fit).ToArray();
        if (bays.Length == 0) return false;
        var best = bays.Where(bay => bay.Fit >= bays[0].Fit - 1).ToArray();
        var (x, y, way, _) = best[luck.Next(best.Length)];
        drawing[x, y] = Sign.Garages[way];
        // A garage in the middle would look at its twin.
        if (!drawing.IsMirrorFree(x, y)) return true;
        drawing[Drawing.Width - 1 - x, y] = Sign.Mirrored(Sign.Garages[way]);
        return true;
    }

    static IEnumerable<(int X, int Y, int Way, int Fit)> Places(Drawing drawing)
    {
        foreach (var (x, y) in Drawing.Places)
        {
            if (y == 0 || !IsPlace(drawing, x, y)) continue;
            foreach (var way in Shape.Ways)
            {
                var (right, up) = Way.Of(way);
                if (drawing[x + right, y + up] is not (Sign.Kart or Sign.Road) || drawing.IsOpen(x - right, y - up)) continue;
                var lane = 1;
                while (drawing[x + right * (lane + 1), y + up * (lane + 1)] is Sign.Kart or Sign.Road) lane++;
                if (lane < 2) continue;
                yield return (x, y, way, drawing.ClosedSides(x, y) + (way == Way.Down ? 1 : 0) + (drawing.IsOpen(x, y) ? 0 : 1));
            }
        }
    }

    /// A kart at the edge, or a spot of garden within the shape.
    static bool IsPlace(Drawing drawing, int x, int y) =>
        drawing[x, y] == Sign.Kart || (drawing[x, y] == Sign.Garden && drawing.ClosedSides(x, y) is 0 or 1 && x is > 0 and < 7 && y < 11);

    static bool IsMirrorFree(this Drawing drawing, int x, int y) =>
        x is not (3 or 4) && drawing[Drawing.Width - 1 - x, y] is Sign.Kart or Sign.Garden && drawing.WasSymmetricAround(x, y);

    static bool WasSymmetricAround(this Drawing drawing, int x, int y)
    {
        var other = drawing.Clone();
        other[x, y] = other[Drawing.Width - 1 - x, y];
        return other.IsSymmetric;
    }
}
