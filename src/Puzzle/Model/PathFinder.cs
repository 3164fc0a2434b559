namespace Tessaro;

/// <summary>Ways from a tile to the bottom row, over tiles that can be passed. The tile of the start holds what wants to leave and is never
/// tested.</summary>
public sealed class PathFinder(Tile[] tiles)
{
    readonly int bottom = TileUtility.GetBottomY(tiles);

    public Tile[] Tiles { get; } = tiles;

    public bool HasPathToBottom(Tile startTile)
    {
        if (startTile.Y == bottom) return true;
        var visited = new HashSet<Tile> { startTile };
        return TileUtility.GetAdjacentTiles(startTile, Tiles).Any(next => FindPathToBottomDfs(next, visited));
    }

    public bool FindPathToBottomDfs(Tile tile, HashSet<Tile> visitedTiles)
    {
        if (!visitedTiles.Add(tile) || !tile.CanPassThrough) return false;
        return tile.Y == bottom || TileUtility.GetAdjacentTiles(tile, Tiles).Any(next => FindPathToBottomDfs(next, visitedTiles));
    }

    /// <summary>The tiles with a way out, all at once: a search from the bottom row upwards costs as much as one from a single tile.</summary>
    internal bool[] FindAllWithPath()
    {
        var found = new bool[Tiles.Length];
        var spread = new Stack<Tile>();
        foreach (var tile in Tiles)
        {
            if (tile.Y != bottom) break;
            Reach(tile);
        }
        while (spread.TryPop(out var tile))
        {
            Reach(TileUtility.GetDown(tile, Tiles));
            Reach(TileUtility.GetLeft(tile, Tiles));
            Reach(TileUtility.GetRight(tile, Tiles));
            Reach(TileUtility.GetUp(tile, Tiles));
        }
        return found;

        void Reach(Tile? tile)
        {
            if (tile is null || found[tile.Index]) return;
            found[tile.Index] = true;
            if (tile.CanPassThrough) spread.Push(tile);
        }
    }

    /// <summary>A shortest way, without the start, up to a tile of the bottom row.</summary>
    public IEnumerable<Tile> FindPathToBottomAstar(Tile startTile)
    {
        foreach (var tile in Tiles) (tile.Parent, tile.Cost) = (null, 0);
        var current = startTile;
        var open = new List<Tile> { startTile };
        var closed = new HashSet<Tile>();
        while (open.Count > 0)
        {
            current = open[0];
            foreach (var tile in open)
                if (tile.Cost <= current.Cost) current = tile;
            open.Remove(current);
            closed.Add(current);
            if (current.Y == bottom) break;
            foreach (var next in TileUtility.GetAdjacentTiles(current, Tiles))
            {
                if (!next.CanPassThrough || closed.Contains(next)) continue;
                var isOpen = open.Contains(next);
                if (isOpen && current.Cost + 1 >= next.Cost) continue;
                (next.Parent, next.Cost) = (current, current.Cost + 1);
                if (!isOpen) open.Add(next);
            }
        }
        return RetracePath(startTile, current);
    }

    public IEnumerable<Tile> RetracePath(Tile startTile, Tile endTile)
    {
        var path = new List<Tile>();
        for (var tile = endTile; tile != startTile && tile != null; tile = tile.Parent) path.Add(tile);
        path.Reverse();
        return path;
    }
}
