namespace Fennoway.Levels;

/// <summary>Builds garages beside a figure, which stays whole: along the drive before it, for which it may move up, or onto the lawn with their
/// door to one of its karts.</summary>
static class Garages
{
    /// <summary>Rows of garages along the drive.</summary>
    const int MostRows = 3;
    /// <summary>The fit of a place whose edge goes on to both sides.</summary>
    const int Straight = 2;

    public static bool Add(Drawing drawing, Random luck)
    {
        // Always in the same corners they would be dull.
        var outward = luck.Next(3) == 0 ? -1 : 1;
        if (luck.Next(3) == 0 && Add(drawing, OnLawn(drawing).Where(bay => bay.Fit == Straight), luck)) return true;
        var raised = drawing.Raised();
        return Add(drawing, OnDrive(drawing, outward), luck) || (raised != null && Add(raised, OnDrive(raised, outward), luck) && drawing.Become(raised)) || Add(drawing, OnLawn(drawing), luck);
    }

    static bool Add(Drawing drawing, IEnumerable<(int X, int Y, int Way, int Fit)> bays, Random luck)
    {
        var ways = Ways(drawing);
        foreach (var (x, y, way, _) in bays.OrderByDescending(bay => bay.Fit).ThenBy(_ => luck.Next()))
        {
            var built = drawing.Clone();
            Build(built, x, y, way);
            // Two in the middle may stand back to back, but not look at each other.
            if ((x, way) is not ((3, Way.Right) or (4, Way.Left)) && drawing.IsSymmetric) Build(built, Drawing.Width - 1 - x, y, Sign.Garages.IndexOf(Sign.Mirrored(Sign.Garages[way])));
            if (Ways(built) >= ways) return drawing.Become(built);
        }
        return false;
    }

    /// <summary>Karts that a way leads to.</summary>
    static int Ways(Drawing drawing) => drawing.Distances() is var steps ? drawing.KartPlaces().Count(place => steps[place.X, place.Y] >= 0) : 0;

    /// <summary>One at the drive has a kart before its door.</summary>
    static void Build(Drawing drawing, int x, int y, int way)
    {
        var (right, up) = Way.Of(way);
        drawing[x, y] = Sign.Garages[way];
        if (drawing[x + right, y + up] == Sign.Road) drawing[x + right, y + up] = Sign.Kart;
    }

    /// <summary>The lowest first, and the outermost or the innermost.</summary>
    static IEnumerable<(int X, int Y, int Way, int Fit)> OnDrive(Drawing drawing, int outward) =>
        from place in Free(drawing, Way.Left, Way.Right)
        let door = place.X + Way.Of(place.Way).Right
        where place.Y < MostRows && drawing[door, place.Y] == Sign.Road && (place.Y == 0 || drawing[door, place.Y - 1] is Sign.Road or Sign.Kart)
        select (place.X, place.Y, place.Way, -10 * place.Y - outward * Math.Min(place.X, Drawing.Width - 1 - place.X));

    /// <summary>Best at a straight edge, rather than at a tip.</summary>
    static IEnumerable<(int X, int Y, int Way, int Fit)> OnLawn(Drawing drawing) =>
        from place in Free(drawing, Way.Left, Way.Right, Way.Down)
        let way = Way.Of(place.Way)
        where Enumerable.Range(1, 2).All(i => Sign.IsPlainKart(drawing[place.X + way.Right * i, place.Y + way.Up * i]))
        select (place.X, place.Y, place.Way, EdgeBeside(drawing, place.X + way.Right, place.Y + way.Up, place.Way));

    /// <summary>Places with nothing of the figure behind them: they are neither eyes nor lie between two legs.</summary>
    static IEnumerable<(int X, int Y, int Way)> Free(Drawing drawing, params int[] ways) =>
        from place in Drawing.Places
        where !drawing.IsWayOut(place.X, place.Y)
        from way in ways
        let step = Way.Of(way)
        where Enumerable.Range(0, Drawing.Height).All(i => drawing[place.X - step.Right * i, place.Y - step.Up * i] is Sign.Garden or Sign.Road)
        select (place.X, place.Y, way);

    /// <summary>How far a straight edge goes on to both sides of a place.</summary>
    static int EdgeBeside(Drawing drawing, int x, int y, int way)
    {
        var (right, up) = Way.Of(way);
        return new[] { -1, 1 }.Count(side => drawing.IsOpen(x + up * side, y + right * side) && !drawing.IsOpen(x + up * side - right, y + right * side - up));
    }
}
