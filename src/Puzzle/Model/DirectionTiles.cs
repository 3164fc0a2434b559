namespace Tessaro;

/// <summary>The eight neighbours of a tile; none where the board ends.</summary>
public sealed record DirectionTiles(
    Tile? LeftDown, Tile? Left, Tile? LeftUp, Tile? Up, Tile? RightUp, Tile? Right, Tile? RightDown, Tile? Down);
