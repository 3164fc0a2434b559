namespace Fennoway.Levels;

/// <summary>One phase of one level, both counted from 1, and what the curve wants there. It has at least as many karts as a first phase that a
/// tutorial needs.</summary>
sealed record Slot(int Level, int Phase, int Least = 0)
{
    public string Name => $"{Level}-{Phase}";
    public bool IsHard => Level % 10 == 0;
    /// <summary>A breather after each hard level.</summary>
    public bool IsRest => Level % 10 == 1;

    /// <summary>A level begins with a picture in few colours.</summary>
    public int LeastColors => Math.Min(IsHard ? 9 : Phase == 1 ? 5 : Phase + (IsRest ? 5 : 6), MostColors);

    /// <summary>Level 1 can't be lost: three colours never fill the row.</summary>
    public int MostColors => Level switch { 1 => 3, < 4 => 4, < 7 => 5, < 10 => 4 + Phase, _ => Phase == 1 && !IsHard ? 5 : 9 };

    /// <summary>The share of a figure's karts that may have any colour. A picture needs its own more than an outline does; beyond the colours that
    /// the phase may have, the heat takes more of them.</summary>
    public double Openness(bool isPicture, int heat) =>
        ((IsHard, Phase) switch { (true, 1) => 0.065, (true, _) => 0.1, _ => isPicture ? 0.045 : 0.07 }) * (Math.Min(heat, MostColors) - 2) + 0.055 * Math.Max(0, heat - MostColors);

    /// <summary>So many boards that suit an average player are made, and the one that a quick player clears least is taken: else they would get
    /// through by haste alone.</summary>
    public int Choice => IsHard ? 3 : Level < 10 || IsRest ? 1 : 2;

    /// <summary>How much of what makes the level hard lies in this phase.</summary>
    public double Weight => (IsHard, Phase) switch { (true, _) => 1 + Phase, (_, 1) => 1, _ => 3 * (Phase - 1) };

    /// <summary>All phases together take two to three minutes, the first levels less.</summary>
    public int Karts => Math.Max(Least, (Level, IsHard, IsRest) switch
    {
        ( < 10, _, _) => 14 + 6 * Phase + Level,
        (_, true, _) => 30 + 9 * Phase,
        (_, _, true) => 19 + 9 * Phase,
        _ => 18 + 10 * Phase,
    });

    /// <summary>Karts of the drawing that suits best. Garages bring many of those of a hard level.</summary>
    public int Figure => IsHard ? Karts - 4 * Phase : Karts;

    /// <summary>How often an average player should clear all three phases in one try. A hard level costs a heart or two.</summary>
    public double Ease => IsHard ? 0.33 : Level < 10 ? 1 : IsRest ? 0.97 : 0.97 - 0.0275 * ((Level - 1) % 10);
}
