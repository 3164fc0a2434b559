namespace Fennoway.Levels;

/// <summary>Sees to it that all karts come out in threes.</summary>
static class Count
{
    /// <summary>Opens road inside a figure without garages until no kart is left over. Its outline stays, and so do tips, trunks and feet.
    /// A board set by hand loses its foot instead: its inside is as it should be.</summary>
    public static void Thin(Drawing drawing, bool isSet)
    {
        var (whole, isSymmetric) = (drawing.Clone(), drawing.IsSymmetric);
        while (drawing.Count(Sign.IsGarage) == 0 && drawing.Karts % 3 != 0)
        {
            var (x, y) = drawing.KartPlaces().Where(place => !drawing.HoldsUpTruck(place.X, place.Y)).OrderBy(place => !isSet && !drawing.IsField(place.X, place.Y))
                .ThenByDescending(place => isSet ? 0 : whole.Surroundings(place.X, place.Y))
                .ThenBy(place => place.Y * 10 + Math.Abs(place.X - 3.5)).First();
            drawing[x, y] = Sign.Road;
            if (isSymmetric) drawing[Drawing.Width - 1 - x, y] = Sign.Road;
        }
    }

    /// <summary>Small parts keep their colour, as eyes make the face: open karts far from them complete their threes. Of large parts, those left over
    /// take any colour.</summary>
    public static void ToThrees(Drawing drawing)
    {
        foreach (var (sign, karts) in drawing.FixedColors().Where(color => color.Karts % 3 != 0))
        {
            var part = Drawing.Places.Where(place => drawing[place.X, place.Y] == sign).ToArray();
            var open = Drawing.Places.Where(place => drawing[place.X, place.Y] == Sign.Kart)
                .OrderByDescending(place => part.Min(other => Math.Abs(other.X - place.X) + Math.Abs(other.Y - place.Y))).Take(3 - karts % 3).ToArray();
            var isSmall = karts < Paint.Small * drawing.Karts && open.Length == 3 - karts % 3;
            foreach (var (x, y) in isSmall ? open : part.Take(karts % 3)) drawing[x, y] = isSmall ? sign : Sign.Kart;
        }
    }

    /// <summary>Karts that garages bring: about so many each, and so that the whole board leaves none over.</summary>
    public static int Spawns(Drawing drawing, int each)
    {
        var spawns = drawing.Count(Sign.IsGarage) * each;
        while (spawns > 0 && (drawing.Karts + spawns) % 3 != 0) spawns++;
        return spawns;
    }
}
