namespace Fennoway.Levels;

/// Brings the karts to a number that takes the time it should, and leaves none over.
static class Count
{
    /// Opens a forecourt at the way out until no more than so many karts are left. Then narrow places don't queue either.
    public static void Thin(Drawing drawing, int most)
    {
        var isSymmetric = drawing.IsSymmetric;
        while (drawing.Karts > most || (drawing.Count(Sign.IsGarage) == 0 && drawing.Karts % 3 != 0))
        {
            var (x, y) = Drawing.Places.Where(place => Sign.IsPlainKart(drawing[place.X, place.Y])).MinBy(place => place.Y * 10 + Math.Abs(place.X - 3.5));
            drawing[x, y] = Sign.Road;
            if (isSymmetric) drawing[Drawing.Width - 1 - x, y] = Sign.Road;
        }
    }

    /// Karts of a fixed colour beyond the threes take any colour.
    public static void ToThrees(Drawing drawing)
    {
        foreach (var color in drawing.FixedColors())
            foreach (var (x, y) in Drawing.Places.Where(place => drawing[place.X, place.Y] == color.Sign).Take(color.Karts % 3).ToArray())
                drawing[x, y] = Sign.Kart;
    }

    /// Karts that garages bring: about so many each, and so that the whole board leaves none over.
    public static int Spawns(Drawing drawing, int each)
    {
        var spawns = drawing.Count(Sign.IsGarage) * each;
        while (spawns > 0 && (drawing.Karts + spawns) % 3 != 0) spawns++;
        return spawns;
    }
}
