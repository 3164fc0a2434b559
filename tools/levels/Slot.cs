namespace Fennoway.Levels;

/// <summary>One phase of one level, both counted from 1, and what the curve wants there. It has at least as many karts as a first phase that a
/// tutorial needs.</summary>
sealed record Slot(int Level, int Phase, int Least = 0)
{
    public string Name => $"{Level}-{Phase}";
    public bool IsHard => Level % 10 == 0;
    /// <summary>A hard level keeps it for the end: a single wall leaves those who play in haste more of a chance than three fences.</summary>
    public bool IsWall => IsHard && Phase == LevelLoader.PhasePerLevel;

    /// <summary>At least so many colours, as far as there are any, for the karts that have none of their own. Level 1 can't be lost: three colours never
    /// fill the row. More colours in garages make a board hard, where more karts would make it long; a wall may be long.</summary>
    public int Colors => Level switch { 1 => 3, < 4 => 2, < 7 => 3, < 10 => 4, _ => IsWall ? 7 : HasGarages ? 8 : 6 };

    /// <summary>Colours of which three karts stand where others should: a board is nearly a picture.</summary>
    public int Odd => IsWall ? 2 : 1;

    /// <summary>A level begins without: nothing comes that can't be seen.</summary>
    public bool HasGarages => Level > 2 && Phase > 1;

    /// <summary>How much of what makes the level hard lies in this phase.</summary>
    public double Weight => IsWall ? 20 : IsHard || Phase == 1 ? 1 : 3 * (Phase - 1);

    /// <summary>Karts of the drawing that suits best. All phases together take two to three minutes, the first levels less; a wall is large.</summary>
    public int Figure => Math.Max(Least, Math.Min(12 + Level, 20) + 5 * Phase + (IsWall ? 10 : 0));

    /// <summary>How often an average player should clear all three phases in one try. A hard level costs a heart or two; the next is a breather.</summary>
    public double Ease => Level == 10 ? 0.52 : IsHard ? 0.37 : Level < 10 ? 1 : 0.97 - 0.0275 * ((Level - 1) % 10);
}
