namespace Fennoway.Levels;

/// <summary>Questions about a drawing that the fittings ask to find a place that makes sense.</summary>
static class Shape
{
    public static readonly int[] Ways = [Way.Up, Way.Right, Way.Down, Way.Left];

    /// <summary>The place and, on a symmetric board, its mirror image.</summary>
    public static (int X, int Y)[] Both(this Drawing drawing, int x, int y) =>
        drawing.IsSymmetric ? [(x, y), (Drawing.Width - 1 - x, y)] : [(x, y)];

    public static IEnumerable<(int X, int Y)> KartPlaces(this Drawing drawing) =>
        Drawing.Places.Where(place => Sign.IsPlainKart(drawing[place.X, place.Y]));

    public static int ClosedSides(this Drawing drawing, int x, int y) => Ways.Count(way =>
    {
        var (right, up) = Way.Of(way);
        return !drawing.IsOpen(x + right, y + up);
    });

    public static int KartsBeside(this Drawing drawing, int x, int y) =>
        Ways.Count(way => Way.Of(way) is var (right, up) && Sign.IsKart(drawing[x + right, y + up]));

    /// <summary>How much of a figure lies on and around a place, up to 9 inside.</summary>
    public static int Surroundings(this Drawing drawing, int x, int y) =>
        Drawing.Places.Count(place => Math.Abs(place.X - x) <= 1 && Math.Abs(place.Y - y) <= 1 && drawing[place.X, place.Y] is not (Sign.Garden or Sign.Road));

    /// <summary>Places that open road leads to: what stands there can leave at once.</summary>
    public static IEnumerable<(int X, int Y)> AtRoad(this Drawing drawing)
    {
        var steps = drawing.Distances(sign => sign == Sign.Road);
        return Drawing.Places.Where(place => place.Y == 0 || Ways.Any(way =>
        {
            var (right, up) = Way.Of(way);
            return Drawing.IsInside(place.X + right, place.Y + up) && steps[place.X + right, place.Y + up] >= 0;
        }));
    }

    /// <summary>Steps from the bottom row to each place, over all that a kart may one day drive over; -1 where no way leads.</summary>
    public static int[,] Distances(this Drawing drawing) =>
        drawing.Distances(sign => sign != Sign.Garden && sign != Sign.Barrier && !Sign.IsGarage(sign));

    static int[,] Distances(this Drawing drawing, Func<char, bool> isWay)
    {
        var steps = new int[Drawing.Width, Drawing.Height];
        foreach (var (x, y) in Drawing.Places) steps[x, y] = -1;
        var next = new Queue<(int X, int Y)>();
        for (var x = 0; x < Drawing.Width; x++) Reach(x, 0, 0);
        while (next.TryDequeue(out var place))
            foreach (var way in Ways)
            {
                var (right, up) = Way.Of(way);
                Reach(place.X + right, place.Y + up, steps[place.X, place.Y] + 1);
            }
        return steps;

        void Reach(int x, int y, int value)
        {
            if (!Drawing.IsInside(x, y) || steps[x, y] >= 0 || !isWay(drawing[x, y])) return;
            steps[x, y] = value;
            next.Enqueue((x, y));
        }
    }
}
