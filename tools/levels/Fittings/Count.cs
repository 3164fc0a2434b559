namespace Fennoway.Levels;

/// Brings the karts to a number that takes the time it should, and leaves none over.
static class Count
{
    /// The share of a figure's karts that a small part has less than.
    const double Small = 0.25;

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

    /// Small parts keep their colour, as eyes make the face: open karts far from them complete their threes. Of large parts, those left over take any colour.
    public static void ToThrees(Drawing drawing)
    {
        foreach (var (sign, karts) in drawing.FixedColors().Where(color => color.Karts % 3 != 0))
        {
            var part = Drawing.Places.Where(place => drawing[place.X, place.Y] == sign).ToArray();
            var open = Drawing.Places.Where(place => drawing[place.X, place.Y] == Sign.Kart)
                .OrderByDescending(place => part.Min(other => Math.Abs(other.X - place.X) + Math.Abs(other.Y - place.Y))).Take(3 - karts % 3).ToArray();
            var isSmall = karts < Small * drawing.Karts && open.Length == 3 - karts % 3;
            foreach (var (x, y) in isSmall ? open : part.Take(karts % 3)) drawing[x, y] = isSmall ? sign : Sign.Kart;
        }
    }

    /// Karts that garages bring: about so many each, and so that the whole board leaves none over.
    public static int Spawns(Drawing drawing, int each)
    {
        var spawns = drawing.Count(Sign.IsGarage) * each;
        while (spawns > 0 && (drawing.Karts + spawns) % 3 != 0) spawns++;
        return spawns;
    }
}
