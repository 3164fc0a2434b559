namespace Fennoway.Levels;

/// <summary>Builds garages onto the lawn beside a figure, at its straight edges rather than at its tips, so that its outline stays.
/// Where there is no room they stand in the edge.</summary>
static class Garages
{
    public static bool Add(Drawing drawing, Random luck)
    {
        var bays = Places(drawing).OrderByDescending(bay => bay.Fit).ToArray();
        if (bays.Length == 0) return false;
        var best = bays.Where(bay => bay.Fit == bays[0].Fit).ToArray();
        var (x, y, way, _) = best[luck.Next(best.Length)];
        var isTwin = drawing.IsMirrorFree(x, y);
        drawing[x, y] = Sign.Garages[way];
        if (isTwin) drawing[Drawing.Width - 1 - x, y] = Sign.Mirrored(Sign.Garages[way]);
        return true;
    }

    static IEnumerable<(int X, int Y, int Way, int Fit)> Places(Drawing drawing)
    {
        foreach (var (x, y) in Drawing.Places.Where(place => place.Y > 0))
            foreach (var way in Shape.Ways)
            {
                var (right, up) = Way.Of(way);
                if (drawing.IsOpen(x - right, y - up)) continue;
                var lane = 0;
                while (Sign.IsPlainKart(drawing[x + right * (lane + 1), y + up * (lane + 1)])) lane++;
                if (lane < 2) continue;
                if (!drawing.IsOpen(x, y)) yield return (x, y, way, 1 + EdgeBeside(drawing, x + right, y + up, way));
                else if (drawing[x, y] == Sign.Kart && EdgeBeside(drawing, x, y, way) == 2) yield return (x, y, way, 0);
            }
    }

    /// <summary>How far a straight edge goes on to both sides of a place.</summary>
    static int EdgeBeside(Drawing drawing, int x, int y, int way)
    {
        var (right, up) = Way.Of(way);
        return new[] { -1, 1 }.Count(side => drawing.IsOpen(x + up * side, y + right * side) && !drawing.IsOpen(x + up * side - right, y + right * side - up));
    }

    /// <summary>A garage in the middle would look at its twin.</summary>
    static bool IsMirrorFree(this Drawing drawing, int x, int y) => x is not (3 or 4) && drawing.IsSymmetric;
}
