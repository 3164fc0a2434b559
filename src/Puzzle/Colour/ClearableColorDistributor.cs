using System.Diagnostics;
using Debugger = KestromPlatform.Diagnostics.Debugger;

namespace Tessaro;

/// <summary>Colours a board so that it can be cleared: plays it with one colour, and hands the colours out in the order of those taps.</summary>
public sealed class ClearableColorDistributor : IColorDistributor
{
    public IColorCalculator GetColorCalculator() => new ClearableColorCalculator();

    public bool DistributeColors(Level level, Tile[] tiles)
    {
        var watch = Stopwatch.StartNew();
        var open = new OpenColors(tiles);
        if (open.Count == 0) return true;
        var queue = GetColorCalculator().GenerateColorQueue(open.Count, [.. level.colorCandidates ?? []]);
        Debugger.Verbose("colors : " + string.Join(", ", queue.Select(color => color.ToString()[0])));

        var result = new Solver(new PickRandomAvailableNormalPieceAI(), new ColorSelectingController()).Solve(GetSoleColorLevel(level));
        if (result.gameResult != GameResult.Clear) return false;
        Debugger.Verbose("tileIndices: " + string.Join(", ", result.tileIndices));
        Debugger.Verbose($"ClearableColorDistributor Solver Result : {watch.ElapsedMilliseconds}, {watch.Elapsed}");

        try
        {
            HandOut(queue, tiles, result.tileIndices);
        }
        catch (Exception e)
        {
            Log.Error($"컬러 배분에 실패했습니다! {e}");
            open.TakeBack();
            return false;
        }
        Debugger.Verbose($"ClearableColorDistributor StopWatch : {watch.ElapsedMilliseconds}, {watch.Elapsed}");
        return true;
    }

    /// <summary>The same board with all pieces in one colour.</summary>
    public static Level GetSoleColorLevel(Level level)
    {
        var sole = new Level { tiles = [.. level.tiles.Select(tile => tile.Clone())] };
        foreach (var piece in sole.tiles.SelectMany(tile => tile.entityModels))
            if (piece.index == EntityIndex.NormalPiece) piece.color = ColorIndex.Sole;
        return sole;
    }

    static void HandOut(Queue<ColorIndex> queue, Tile[] tiles, List<int> taps)
    {
        var visited = new HashSet<int>();
        foreach (var tap in taps)
        {
            if (tiles[tap].Piece is NormalPiece piece && visited.Add(tap))
            {
                // A piece whose colour the level fixed keeps it.
                if (piece.Color == ColorIndex.Random) piece.Color = queue.Dequeue();
            }
            else if (FindSpawner(tiles, tiles[tap]) is { } spawner) spawner.ColorIndices.Enqueue(queue.Dequeue());
        }
    }

    /// <summary>The spawner that put the tapped piece there and has a colour to come.</summary>
    static SpawnerPiece? FindSpawner(Tile[] tiles, Tile target)
    {
        foreach (var neighbour in TileUtility.GetAdjacentTiles(target, tiles))
            if (neighbour.Piece is SpawnerPiece spawner && spawner.GetTargetTile(tiles, neighbour) == target
                && spawner.ColorIndices.Count < spawner.Durability) return spawner;
        return null;
    }
}
