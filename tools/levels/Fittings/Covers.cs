namespace Fennoway.Levels;

/// <summary>Lays cones or boxes on karts, in a figure that the shape suggests.</summary>
static class Covers
{
    const int Most = 9;

    public static bool Add(Drawing drawing, char sign, Random luck)
    {
        var figures = Figures(drawing, luck).Select(figure => figure.Where(place => drawing.IsField(place.X, place.Y) && drawing.KartsBeside(place.X, place.Y) > 1).ToArray())
            .Where(figure => figure.Length >= 2 && figure.Length <= Most).ToArray();
        if (figures.Length == 0) return false;
        foreach (var (x, y) in figures[luck.Next(figures.Length)]) drawing[x, y] = sign;
        return true;
    }

    /// <summary>Row 0 stays free: something must be there to begin with.</summary>
    static IEnumerable<IEnumerable<(int X, int Y)>> Figures(Drawing drawing, Random luck)
    {
        var inside = drawing.KartPlaces().Where(place => place.Y > 0).ToArray();
        var row = luck.Next(2, 9);
        var column = luck.Next(0, 4);
        bool IsColumn(int x, int which) => x == which || x == Drawing.Width - 1 - which;

        yield return inside.Where(place => place.Y == row);
        yield return inside.Where(place => place.Y == row || place.Y == row + 3);
        yield return inside.Where(place => place.Y >= 2 && drawing.ClosedSides(place.X, place.Y) > 0 && (place.X + place.Y) % 2 == 0 == place.X < 4);
        yield return inside.Where(place => place.Y >= row && drawing.ClosedSides(place.X, place.Y) > 0);
        yield return inside.Where(place => IsColumn(place.X, column) && place.Y >= 2);
        yield return inside.Where(place => IsColumn(place.X, column) && place.Y >= row && place.Y < row + 3);
        yield return inside.Where(place => place.Y >= row && place.Y < row + 4 && (place.X + place.Y) % 2 == 0 == place.X < 4);
        yield return inside.Where(place => place.X is 2 or 3 or 4 or 5 && place.Y >= row && place.Y < row + 2);
        yield return inside.Where(place => Math.Abs(place.X - 3.5) + Math.Abs(place.Y - row) is > 1.6 and < 2.9);
        yield return inside.Where(place => drawing.ClosedSides(place.X, place.Y) >= 2);
    }
}
