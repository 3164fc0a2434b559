namespace Fennoway.Levels;

/// <summary>The colours of a drawing's own.</summary>
static class Paint
{
    /// <summary>More of one colour would be dull to play.</summary>
    const double MostOfOne = 0.6;
    /// <summary>Steps that chance may put between karts at the same distance.</summary>
    const double Jitter = 4;
    /// <summary>The share of a figure's karts that a small part has less than.</summary>
    public const double Small = 0.25;

    // What looks most like each colour, by its number: a figure filled with these is still known.
    static readonly string[] Kin = ["016825734", "120863745", "213087645", "372461058", "475630128", "546738012", "645073182", "743562108", "810265347"];

    /// <summary>The smallest parts first.</summary>
    public static (char Sign, int Karts)[] FixedColors(this Drawing drawing) =>
        [.. Drawing.Places.Select(place => drawing[place.X, place.Y]).Where(char.IsDigit).CountBy(sign => sign).Select(color => (color.Key, color.Value)).OrderBy(color => color.Value)];

    /// <summary>A kart amid many of its colour. Eyes, petals and the like make a figure known, so other pieces stay off them.</summary>
    public static bool IsField(this Drawing drawing, int x, int y) =>
        drawing[x, y] is var own && char.IsDigit(own) && drawing.Count(sign => sign == own) >= Small * drawing.Karts;

    public static bool HasOnlyOwnColors(this Drawing drawing) => drawing.Count(sign => Sign.IsGarage(sign) || (Sign.IsKart(sign) && !char.IsDigit(sign))) == 0;

    /// <summary>Where one colour has more than its share, the next like it takes over: inside, or from the foot of a thin figure.</summary>
    public static Drawing Shaded(Drawing whole)
    {
        var (drawing, body) = (whole.Clone(), whole.FixedColors()[^1].Sign);
        var next = Kin[body - '0'][1];
        foreach (var (x, y) in Drawing.Places.Where(place => whole[place.X, place.Y] == body).OrderByDescending(place => Depth(whole, place.X, place.Y)).ThenBy(place => place.Y)
            .TakeWhile(_ => drawing.Count(sign => sign == body) > MostOfOne * drawing.Karts))
            foreach (var place in whole.Both(x, y)) drawing[place.X, place.Y] = next;
        return drawing;
    }

    /// <summary>Steps to the nearest place that isn't of the same part.</summary>
    static int Depth(Drawing drawing, int x, int y) =>
        Enumerable.Range(1, Drawing.Height).First(steps => Shape.Ways.Any(way => Way.Of(way) is var (right, up) && drawing[x + right * steps, y + up * steps] != drawing[x, y]));

    /// <summary>Strews odd karts over the fields of a figure: three in each of so many colours that it hasn't, two of them in front and one far
    /// behind. Whoever takes the first ones must know how to get to the last.</summary>
    public static void Strew(Drawing drawing, int colors, Random luck)
    {
        var steps = drawing.Distances();
        var field = Drawing.Places.Where(place => drawing.IsField(place.X, place.Y) && steps[place.X, place.Y] >= 0)
            .OrderBy(place => steps[place.X, place.Y] + Jitter * luck.NextDouble()).ToList();
        foreach (var color in drawing.Others().Take(colors))
            for (var i = 0; i < 3 && field.Count > 0; i++)
            {
                var (x, y) = i == 2 ? field[^1] : field[0];
                field.Remove((x, y));
                drawing[x, y] = (char)('0' + (int)color);
            }
    }

    /// <summary>The colours of a figure, those of its fields first.</summary>
    public static IEnumerable<ColorIndex> Largest(this Drawing drawing) => drawing.FixedColors().Reverse().Select(part => (ColorIndex)(part.Sign - '0'));

    /// <summary>The colours that a figure doesn't have, those that suit it first.</summary>
    public static ColorIndex[] Others(this Drawing drawing) =>
        [.. Kin[drawing.FixedColors()[^1].Sign - '0'].Where(color => drawing.Count(sign => sign == color) == 0).Select(color => (ColorIndex)(color - '0'))];
}
