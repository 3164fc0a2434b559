namespace Fennoway.Levels;

/// <summary>Which pieces a phase gets beside its karts. Each kind has a level that introduces it; from there it stays in play.</summary>
static class Pieces
{
    public const char Truck = 't', Garage = 'g', Cone = 'c', Lock = 'k', LongTruck = 'T', Box = 'x';

    static readonly (char Kind, int From)[] Introductions =
        [(Truck, 2), (Garage, 3), (Cone, 7), (Lock, 21), (LongTruck, 41), (Box, 101)];

    /// <summary>The new kind that the phase is to show, if any: the last phases of its first levels do.</summary>
    public static string Newest(Slot slot) =>
        Introductions.LastOrDefault(piece => piece.From <= slot.Level) is { From: > 0 } newest && slot.Level < newest.From + 4 && slot.Phase == 3 ? $"{newest.Kind}" : "";

    /// <summary>The newest kind, and others by turns and by luck; for what is to be hard, garages that bring more than one kart.</summary>
    public static string For(Slot slot, int extra, Random luck)
    {
        // A gate would hide a picture.
        var known = Introductions.Where(piece => piece.From <= slot.Level && (piece.Kind != Lock || slot.Phase > 1)).ToArray();
        if (known.Length == 0) return "";
        var wanted = slot.Phase == 1 ? luck.Next(3) / 2 : slot.Level < 5 ? 1 : 1 + luck.Next(2);
        var turn = known[(slot.Level + slot.Phase) % known.Length].Kind;
        var kinds = Newest(slot);
        // Nothing else makes a board as hard.
        var garages = slot.IsHard ? slot.Phase + luck.Next(3) + Math.Max(0, extra) / 2 : slot.Level < 5 ? 0 : Math.Clamp(extra, 0, 3);
        (kinds, wanted) = (kinds + new string(Garage, garages), wanted + garages);
        // Few drawings have a narrow place for barriers; those that have get them often.
        if (known.Any(piece => piece.Kind == Lock) && !kinds.Contains(Lock) && luck.Next(2) == 0) (kinds, wanted) = (kinds + Lock, wanted + 1);
        // Not every drawing has room for the kind whose turn it is.
        foreach (var (kind, _) in known.OrderBy(piece => piece.Kind == turn && luck.Next(4) > 0 ? -1 : luck.Next()))
            if (kinds.Length < wanted && !kinds.Contains(kind)) kinds += kind;
        return kinds;
    }

    /// <summary>Adds those that the drawing has room for, and names them. Barriers first, as they need whole walls; covers last, as they lie on what
    /// is left.</summary>
    public static string Add(Drawing drawing, string kinds, Random luck) =>
        string.Concat(kinds.OrderBy(kind => "ktTgcx".IndexOf(kind)).Where(kind => kind switch
        {
            Truck => Trucks.Add(drawing, 2, luck),
            LongTruck => Trucks.Add(drawing, 3, luck),
            Garage => Garages.Add(drawing, luck),
            Lock => Treasure.Add(drawing, luck),
            Cone => Covers.Add(drawing, Sign.Coned, 14, luck),
            _ => Covers.Add(drawing, Sign.Boxed, 12, luck),
        }));
}
