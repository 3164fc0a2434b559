namespace Fennoway.Levels;

/// <summary>The colours of a drawing's own.</summary>
static class Paint
{
    /// <summary>More of one colour would be dull to play.</summary>
    const double MostOfOne = 0.6;
    /// <summary>The share of a figure's karts that a small part has less than.</summary>
    public const double Small = 0.25;

    // What looks most like each colour, by its number: a figure filled with these is still known.
    static readonly string[] Kin = ["016825734", "120863745", "213087645", "372461058", "475630128", "546738012", "645073182", "743562108", "810265347"];

    /// <summary>The smallest parts first.</summary>
    public static (char Sign, int Karts)[] FixedColors(this Drawing drawing) =>
        [.. Drawing.Places.Select(place => drawing[place.X, place.Y]).Where(char.IsDigit).CountBy(sign => sign).Select(color => (color.Key, color.Value)).OrderBy(color => color.Value)];

    /// <summary>Eyes, petals and the like, which other pieces would hide.</summary>
    public static bool IsSmallPart(this Drawing drawing, int x, int y) =>
        drawing[x, y] is var own && char.IsDigit(own) && drawing.Count(sign => sign == own) < Small * drawing.Karts;

    /// <summary>Known by its colours. All others are known by their outline.</summary>
    public static bool IsPicture(this Drawing drawing) => drawing.FixedColors()[^1].Karts < 0.6 * drawing.Karts;

    public static bool HasOnlyOwnColors(this Drawing drawing) => drawing.Count(sign => Sign.IsGarage(sign) || (Sign.IsKart(sign) && !char.IsDigit(sign))) == 0;

    /// <summary>Opens so many of a figure's karts to any colour, from the middle of its largest part outwards: its outline and its small parts keep
    /// theirs. Names the colours that suit it, the best first.</summary>
    public static ColorIndex[] Open(Drawing drawing, double least)
    {
        var body = drawing.FixedColors()[^1].Sign;
        while (drawing.FixedColors() is [.., var largest] && (drawing.Count(sign => sign == Sign.Kart) < least || largest.Karts > MostOfOne * drawing.Karts))
        {
            var (x, y) = Drawing.Places.Where(place => drawing[place.X, place.Y] == largest.Sign).MaxBy(place => Depth(drawing, place.X, place.Y));
            foreach (var place in drawing.Both(x, y)) drawing[place.X, place.Y] = Sign.Kart;
        }
        return [.. Kin[body - '0'].Select(color => (ColorIndex)(color - '0'))];
    }

    /// <summary>Neighbours that belong to the same part; those that are open were of it, too.</summary>
    static int Depth(Drawing drawing, int x, int y)
    {
        var depth = 0;
        for (var right = -1; right <= 1; right++)
            for (var up = -1; up <= 1; up++)
                if (drawing[x + right, y + up] is var sign && (sign == Sign.Kart || sign == drawing[x, y])) depth++;
        return depth;
    }
}
