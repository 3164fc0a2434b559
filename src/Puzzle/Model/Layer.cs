namespace Tessaro;

/// <summary>A tile holds at most one entity on each, the higher above the lower.</summary>
public enum Layer
{
    None = 0,
    Panel = 5000,
    Piece = 10000,
    Cover = 20000,
}
