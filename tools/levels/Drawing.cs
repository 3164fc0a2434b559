namespace Fennoway.Levels;

/// <summary>A board as text: 8 signs in each of 12 lines, the last of them row 0, the way out.</summary>
sealed class Drawing(string name, char[] signs)
{
    public const int Width = Constants.Width;
    public const int Height = Constants.Height;

    public string Name { get; } = name;

    /// <summary>What it shows, small or large.</summary>
    public string Figure => Name.Replace("little ", "");

    /// <summary>The file that it is from, as animals or food.</summary>
    public string Theme { get; init; } = "";

    /// <summary>The colours that suit what it shows, beginning with the one it has.</summary>
    public string Coats { get; init; } = "";

    /// <summary>Garden beyond the edge.</summary>
    public char this[int x, int y]
    {
        get => IsInside(x, y) ? signs[x + Width * y] : Sign.Garden;
        set => signs[x + Width * y] = value;
    }

    public static IEnumerable<(int X, int Y)> Places =>
        Enumerable.Range(0, Width * Height).Select(index => (index % Width, index / Width));

    public bool IsSymmetric => Places.All(place => this[place.X, place.Y] == Sign.Mirrored(this[Width - 1 - place.X, place.Y]));
    public bool IsOpen(int x, int y) => this[x, y] != Sign.Garden;
    public int Count(Func<char, bool> isWanted) => signs.Count(isWanted);
    public int Karts => Count(Sign.IsKart);

    public static bool IsInside(int x, int y) => x is >= 0 and < Width && y is >= 0 and < Height;

    public Drawing Clone() => new(Name, [.. signs]) { Theme = Theme, Coats = Coats };

    /// <summary>Takes over what the other shows.</summary>
    public bool Become(Drawing other)
    {
        foreach (var (x, y) in Places) this[x, y] = other[x, y];
        return true;
    }

    /// <summary>One row higher, with road before it; none when it reaches to the top.</summary>
    public Drawing? Raised()
    {
        if (Enumerable.Range(0, Width).Any(x => IsOpen(x, Height - 1))) return null;
        var other = Clone();
        foreach (var (x, y) in Places) other[x, y] = y == 0 ? Sign.Road : this[x, y - 1];
        return other;
    }

    public Drawing Mirrored()
    {
        var other = Clone();
        foreach (var (x, y) in Places) other[x, y] = Sign.Mirrored(this[Width - 1 - x, y]);
        return other;
    }

    /// <summary>In its next coat.</summary>
    public Drawing Recolored()
    {
        if (Coats.Length < 2) return this;
        var (old, next) = (Coats[0], Coats[1]);
        return new(Name, [.. signs.Select(sign => sign == old ? next : sign == next ? old : sign)]) { Theme = Theme, Coats = Coats[1..] + old };
    }
}
