namespace Tessaro;

/// <summary>The geometry of a board. Its tiles stand in index order, so the first and the last one tell its rows.</summary>
public static class TileUtility
{
    public enum Direction { LeftDown, Left, LeftUp, Up, RightUp, Right, RightDown, Down }

    public static Tile? GetTile(int x, int y, Tile[] tiles) =>
        x is >= 0 and < Constants.Width && y >= 0 && y <= GetTopY(tiles) ? tiles[x + Constants.Width * y] : null;

    public static int GetTopY(Tile[] tiles) => tiles[^1].Y;
    public static int GetBottomY(Tile[] tiles) => tiles[0].Y;
    public static int GetTopOpenY(Tile[] tiles) => tiles.Where(tile => tile.IsOpened).Select(tile => tile.Y).DefaultIfEmpty(-1).Max();
    public static int GetMinX(Tile[] tiles) => tiles.Min(tile => tile.X);
    public static int GetMaxX(Tile[] tiles) => tiles.Max(tile => tile.X);

    public static Tile? GetUp(Tile tile, Tile[] tiles, int length = 1) => GetTile(tile.X, tile.Y + length, tiles);
    public static Tile? GetRight(Tile tile, Tile[] tiles, int length = 1) => GetTile(tile.X + length, tile.Y, tiles);
    public static Tile? GetDown(Tile tile, Tile[] tiles, int length = 1) => GetTile(tile.X, tile.Y - length, tiles);
    public static Tile? GetLeft(Tile tile, Tile[] tiles, int length = 1) => GetTile(tile.X - length, tile.Y, tiles);

    /// <summary>Those that the board has, always in this order.</summary>
    public static IEnumerable<Tile> GetAdjacentTiles(Tile tile, Tile[] tiles)
    {
        if (GetDown(tile, tiles) is { } down) yield return down;
        if (GetLeft(tile, tiles) is { } left) yield return left;
        if (GetRight(tile, tiles) is { } right) yield return right;
        if (GetUp(tile, tiles) is { } up) yield return up;
    }

    public static DirectionTiles GetAdjacentWithDiagonalTiles(Tile tile, Tile[] tiles)
    {
        Tile? At(int right, int up) => GetTile(tile.X + right, tile.Y + up, tiles);
        return new(At(-1, -1), At(-1, 0), At(-1, 1), At(0, 1), At(1, 1), At(1, 0), At(1, -1), At(0, -1));
    }
}
