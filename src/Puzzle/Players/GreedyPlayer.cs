namespace Tessaro;

/// <summary>Looks at the free karts and the row alone: takes the colour of which most stand in the row.</summary>
public sealed class GreedyPlayer : ISolverAI
{
    public int GetIndexToInput(Controller controller)
    {
        var free = controller.ActiveTiles;
        if (free.Count == 0) return -1;
        int Waiting(Tile tile) => controller.Memory.Count(entity => entity.Color == tile.Piece!.Color);
        int FreeOf(Tile tile) => free.Count(other => other.Piece!.Color == tile.Piece!.Color);
        var best = free.Max(tile => Rank(Waiting(tile), FreeOf(tile)));
        return Utility.PickRandom(free.FindAll(tile => Rank(Waiting(tile), FreeOf(tile)) == best)).Index;
    }

    static int Rank(int waiting, int free) => waiting * 10 + Math.Min(free, 3);
}
