namespace Fennoway.Levels;

/// <summary>Parks trucks whose way out of the board lies straight ahead, behind karts.</summary>
static class Trucks
{
    public static bool Add(Drawing drawing, int length, Random luck)
    {
        var isSymmetric = drawing.IsSymmetric;
        // None drives up: there is no road above the board.
        var places = Drawing.Places.SelectMany(place => new[] { Way.Right, Way.Down, Way.Left }.Select(way => (place.X, place.Y, Way: way)))
            .Where(spot => Fits(drawing, spot.X, spot.Y, spot.Way, length) && !(isSymmetric && Disturbs(spot.X, spot.Way))).ToArray();
        if (places.Length == 0) return false;
        // Each way as often as the others that have room.
        var ways = places.Select(spot => spot.Way).Distinct().ToArray();
        var chosen = ways[luck.Next(ways.Length)];
        places = Array.FindAll(places, spot => spot.Way == chosen);
        var (x, y, way) = places[luck.Next(places.Length)];
        Park(drawing, x, y, way, length);
        // Side by side they would be a block.
        if (isSymmetric && x is not (3 or 4) && !(way is Way.Left or Way.Right && luck.Next(2) == 0))
            Park(drawing, Drawing.Width - 1 - x, y, Sign.Trucks.IndexOf(Sign.Mirrored(Sign.Trucks[way])), length);
        return true;
    }

    /// <summary>Whether a truck has this place right ahead. With nothing there it would wait for the first tap, as if it were stuck.</summary>
    public static bool HoldsUpTruck(this Drawing drawing, int x, int y) => IsAheadOfTruck(drawing, x, y, 1);

    /// <summary>Whether a truck drives out of the board over this place.</summary>
    public static bool IsWayOut(this Drawing drawing, int x, int y) => Enumerable.Range(1, Drawing.Height).Any(steps => IsAheadOfTruck(drawing, x, y, steps));

    static bool IsAheadOfTruck(Drawing drawing, int x, int y, int steps) =>
        Shape.Ways.Any(way => Way.Of(way) is var (right, up) && drawing[x - right * steps, y - up * steps] == Sign.Trucks[way]);

    /// <summary>Twins must not stand in each other's way.</summary>
    static bool Disturbs(int x, int way) => way == Way.Right ? x < Drawing.Width / 2 : way == Way.Left && x >= Drawing.Width / 2;

    static bool Fits(Drawing drawing, int x, int y, int way, int length)
    {
        var (right, up) = Way.Of(way);
        for (var i = 0; i < length; i++)
            if (!drawing.IsField(x + right * i, y + up * i) || !IsAmidKarts(drawing, x + right * i, y + up * i, way)) return false;
        if (!Sign.IsKart(drawing[x + right * length, y + up * length])) return false;
        // One that looks like another's tail would join it.
        if (drawing[x - right, y - up] == Sign.Trucks[way]) return false;
        // It moves up to the karts ahead: each must have a way to the side.
        var taken = drawing.Clone();
        for (var i = 0; Drawing.IsInside(x + right * i, y + up * i); i++) taken[x + right * i, y + up * i] = Sign.Barrier;
        var steps = taken.Distances();
        for (var i = length; Drawing.IsInside(x + right * i, y + up * i); i++)
            if (!Sign.IsKart(drawing[x + right * i, y + up * i]) && drawing[x + right * i, y + up * i] != Sign.Road) return false;
            else if (way != Way.Down && Math.Max(Steps(x + right * i, y + 1), Steps(x + right * i, y - 1)) < 0) return false;
        return true;

        int Steps(int x, int y) => Drawing.IsInside(x, y) ? steps[x, y] : -1;
    }

    /// <summary>In a narrow place a truck would hide the figure.</summary>
    static bool IsAmidKarts(Drawing drawing, int x, int y, int way)
    {
        var (right, up) = Way.Of(way);
        return Sign.IsKart(drawing[x + up, y + right]) && Sign.IsKart(drawing[x - up, y - right]);
    }

    static void Park(Drawing drawing, int x, int y, int way, int length)
    {
        var (right, up) = Way.Of(way);
        for (var i = 0; i < length; i++) drawing[x + right * i, y + up * i] = Sign.Trucks[way];
    }
}
