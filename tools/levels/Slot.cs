namespace Fennoway.Levels;

/// One phase of one level, both counted from 1, and what the curve wants there. It has at least as many karts as a first phase that a tutorial needs.
sealed record Slot(int Level, int Phase, int Least = 0)
{
    public string Name => $"{Level}-{Phase}";
    public bool IsHard => Level % 10 == 0;
    /// A breather after each hard level.
    public bool IsRest => Level % 10 == 1;

    /// A level begins with a picture in few colours.
    public int LeastColors => Math.Min(IsHard ? 9 : Phase == 1 ? 5 : Phase + (IsRest ? 5 : 6), MostColors);

    /// Level 1 can't be lost: three colours never fill the row.
    public int MostColors => Level switch { 1 => 3, < 4 => 4, < 7 => 5, < 10 => 4 + Phase, _ => Phase == 1 && !IsHard ? 5 : 9 };

    /// The share of a figure's karts that may have any colour, for each colour beyond two.
    public double Openness => IsHard ? 0.13 : 0.06;

    /// How much of what makes the level hard lies in this phase.
    public double Weight => (IsHard, Phase) switch { (true, _) => Phase, (_, 1) => 1, _ => 3 * (Phase - 1) };

    /// All phases together take two to three minutes, the first levels less.
    public int Karts => Math.Max(Least, (Level, IsHard, IsRest) switch
    {
        ( < 10, _, _) => 14 + 6 * Phase + Level,
        (_, true, _) => 27 + 9 * Phase,
        (_, _, true) => 19 + 9 * Phase,
        _ => 21 + 10 * Phase,
    });

    /// How often an average player should clear all three phases in one try. A hard level costs a heart, or two or three.
    public double Ease => IsHard ? 0.32 - 0.04 * Math.Min(1, Level / 80.0) : Level < 10 || IsRest ? 0.97 : 0.97 - 0.025 * ((Level - 1) % 10);
}
