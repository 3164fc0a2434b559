namespace Fennoway.Levels;

/// One phase of one level, both counted from 1, and what the curve wants there.
sealed record Slot(int Level, int Phase)
{
    public string Name => $"{Level}-{Phase}";
    public bool IsHard => Level % 10 == 0;
    /// A breather after each hard level.
    public bool IsRest => Level % 10 == 1;

    /// Level 1 can't be lost: three colours never fill the row.
    public int MostColors => Level switch { 1 => 3, < 4 => 4, < 7 => 5, < 15 => 6, < 30 => 7, < 50 => 8, _ => 9 };

    public int Karts => (Level, IsHard, IsRest) switch
    {
        ( < 4, _, _) => 18 + 3 * Phase + 2 * Level,
        ( < 10, _, _) => 21 + 3 * Phase + 2 * Level,
        (10, _, _) => 36 + 6 * Phase,
        (_, true, _) => 54 + 6 * Phase,
        (_, _, true) => 33 + 6 * Phase,
        ( < 20, _, _) => 36 + 6 * Phase,
        _ => 42 + 7 * Phase,
    };

    double Late => Math.Min(1, Level / 80.0);

    /// How often a player should clear it, the mean of quick and careful ones.
    public double Ease
    {
        get
        {
            var easiest = 1 - 0.08 * Late;
            if (IsHard) return Math.Cbrt(EaseOfHardLevel);
            return IsRest ? easiest : easiest - (0.012 + 0.008 * Late) * ((Level - 1) % 10) - 0.025 * (Phase - 1);
        }
    }

    /// All three phases together: one of three tries, later one of four. Each costs a heart, so more would be no fun.
    public double EaseOfHardLevel => 0.33 - 0.06 * Late;
}
