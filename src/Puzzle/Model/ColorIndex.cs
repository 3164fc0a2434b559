namespace Tessaro;

/// <summary>The numbers are part of the level files, here as in the model's other enumerations.</summary>
public enum ColorIndex
{
    None = -1,
    Red,
    Orange,
    Yellow,
    Green,
    Blue,
    Navy,
    Purple,
    Blgr,
    Brown,
    End,
    /// <summary>Gets a real colour when the game starts.</summary>
    Random = 1000,
    /// <summary>The one colour of all pieces while a board is tried out.</summary>
    Sole = 2000,
    All = 3000,
}
