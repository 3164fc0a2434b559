namespace Fennoway.Levels;

/// Which pieces a phase gets beside its karts. Each kind has a level that introduces it; from there it stays in play.
static class Pieces
{
    public const char Truck = 't', Garage = 'g', Cone = 'c', Lock = 'k', LongTruck = 'T', Box = 'x';

    static readonly (char Kind, int From)[] Introductions =
        [(Truck, 2), (Garage, 3), (Cone, 7), (Lock, 21), (LongTruck, 41), (Box, 101)];

    /// For the first levels of a new kind it is in every phase, afterwards as luck has it.
    public static string For(Slot slot, Random luck)
    {
        var known = Introductions.Where(piece => piece.From <= slot.Level).ToArray();
        if (known.Length == 0) return "";
        var (newest, from) = known[^1];
        var wanted = (slot.IsHard ? 2 : slot.Level < 5 ? 1 : slot.Phase == 1 ? luck.Next(2) : 1 + luck.Next(2)) + (slot.IsHard && slot.Phase == 3 ? 1 : 0);
        var isFresh = slot.Level < from + 4;
        // Nobody sees what a garage will bring: nothing else makes a board as hard.
        var kinds = isFresh ? newest.ToString() : slot.IsHard ? Garage.ToString() : "";
        foreach (var (kind, _) in known.OrderBy(_ => luck.Next()))
            if (kinds.Length < wanted && !kinds.Contains(kind)) kinds += kind;
        return kinds;
    }

    /// Barriers first, as they need whole walls; covers last, as they lie on what is left.
    public static bool Add(Drawing drawing, string kinds, Random luck) =>
        kinds.OrderBy(kind => "ktTgcx".IndexOf(kind)).All(kind => kind switch
        {
            Truck => Trucks.Add(drawing, 2, luck),
            LongTruck => Trucks.Add(drawing, 3, luck),
            Garage => Garages.Add(drawing, luck),
            Lock => Treasure.Add(drawing, luck),
            Cone => Covers.Add(drawing, Sign.Coned, 14, luck),
            _ => Covers.Add(drawing, Sign.Boxed, 12, luck),
        });
}
