namespace Tessaro;

/// <summary>Any colours, also such that can't be cleared: better than no game.</summary>
public sealed class RandomColorDistributor : IColorDistributor
{
    public IColorCalculator GetColorCalculator() => new RandomColorCalculator();

    public bool DistributeColors(Level level, Tile[] tiles)
    {
        var calculator = GetColorCalculator();
        var open = new OpenColors(tiles);
        if (open.Count == 0) return true;
        var queue = calculator.GenerateColorQueue(open.Count, [.. level.colorCandidates ?? []]);
        foreach (var piece in open.Pieces) piece.Color = queue.Dequeue();
        foreach (var spawner in open.Spawners)
            for (var i = 0; i < spawner.Durability; i++) spawner.ColorIndices.Enqueue(queue.Dequeue());
        return true;
    }
}
