namespace Fennoway.Levels;

/// Brings the karts to a number that leaves none over.
static class Count
{
    /// Karts of a fixed colour beyond the threes take any colour; then a gap opens at the way out until the rest fits.
    public static void ToThrees(Drawing drawing)
    {
        foreach (var color in Enumerable.Range('0', 9).Select(digit => (char)digit))
            foreach (var (x, y) in Drawing.Places.Where(place => drawing[place.X, place.Y] == color).Take(drawing.Count(sign => sign == color) % 3).ToArray())
                drawing[x, y] = Sign.Kart;
        if (drawing.Count(Sign.IsGarage) > 0) return;
        var isSymmetric = drawing.IsSymmetric;
        while (Open(drawing) % 3 != 0)
        {
            var (x, y) = drawing.KartPlaces().MinBy(place => place.Y * 10 + Math.Abs(place.X - 3.5));
            drawing[x, y] = Sign.Road;
            if (isSymmetric) drawing[Drawing.Width - 1 - x, y] = Sign.Road;
        }
    }

    /// Karts that garages bring: about so many each, and so that the whole board leaves none over.
    public static int Spawns(Drawing drawing, int each)
    {
        var spawns = drawing.Count(Sign.IsGarage) * each;
        while (spawns > 0 && (Open(drawing) + spawns) % 3 != 0) spawns++;
        return spawns;
    }

    static int Open(Drawing drawing) => drawing.Count(sign => Sign.IsKart(sign) && !char.IsDigit(sign));
}
