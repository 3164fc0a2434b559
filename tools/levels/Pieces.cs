namespace Fennoway.Levels;

/// <summary>Which piece a phase gets beside its karts and garages. Each kind has a level that introduces it; from there it stays in play.</summary>
static class Pieces
{
    public const char Truck = 't', Cone = 'c', Lock = 'k', LongTruck = 'T', Box = 'x', None = '-';

    static readonly (char Kind, int From)[] Introductions = [(Truck, 2), (Cone, 7), (Lock, 21), (LongTruck, 41), (Box, 101)];

    /// <summary>They take turns. In its first ten levels a new kind also has the turns without any, or else those of the oldest.</summary>
    public static char For(Slot slot)
    {
        var known = Introductions.Where(piece => piece.From <= slot.Level).ToArray();
        if (known.Length == 0) return None;
        var turns = Math.Max(3, known.Length);
        var turn = (slot.Level + slot.Phase) % turns;
        if (slot.Level < known[^1].From + 10 && turn == known.Length % turns) return known[^1].Kind;
        return turn < known.Length ? known[turn].Kind : None;
    }

    /// <summary>Whether the drawing has room for it.</summary>
    public static bool Add(Drawing drawing, char kind, Random luck) => kind switch
    {
        Truck => Trucks.Add(drawing, 2, luck),
        LongTruck => Trucks.Add(drawing, 3, luck),
        Lock => Treasure.Add(drawing, luck),
        Cone => Covers.Add(drawing, Sign.Coned, luck),
        Box => Covers.Add(drawing, Sign.Boxed, luck),
        _ => true,
    };
}
