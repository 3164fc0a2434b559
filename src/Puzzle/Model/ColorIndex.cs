namespace Tessaro;

/// The numbers are part of the level files, here as in the model's other enumerations.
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
    /// Gets a real colour when the game starts.
    Random = 1000,
    /// The one colour of all pieces while a board is tried out.
    Sole = 2000,
    All = 3000,
}
