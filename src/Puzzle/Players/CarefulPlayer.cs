namespace Tessaro;

/// <summary>Plans the next match: for each colour the karts that must leave for it, and takes the plan that leaves the row emptiest.
/// Like a person it sees only so far: a match behind more than `reach` other karts is out of its sight.</summary>
public sealed class CarefulPlayer(int reach = 2) : ISolverAI
{
    readonly GreedyPlayer greedy = new();

    public int GetIndexToInput(Controller controller)
    {
        var sight = new Sight(controller.Tiles);
        var row = controller.Memory.GroupBy(entity => (int)entity.Color).ToDictionary(group => group.Key, group => group.Count());
        List<Sight.Step>? best = null;
        var bestLoad = double.MaxValue;
        foreach (var color in sight.Colors)
        {
            var missing = 3 - row.GetValueOrDefault(color);
            if (sight.Dig(color, missing, missing + reach) is not { } plan) continue;
            var load = Load(plan, row, controller.MaxMemoryCount);
            if (load < bestLoad) (best, bestLoad) = (plan, load);
        }
        return best != null && controller.ActiveTiles.Exists(tile => tile.Index == best[0].Tile) ? best[0].Tile : greedy.GetIndexToInput(controller);
    }

    /// <summary>Karts in the row when the plan is done, and a little for each tap; no limit when the row would be full on the way.</summary>
    static double Load(List<Sight.Step> plan, Dictionary<int, int> row, int slots)
    {
        var after = new Dictionary<int, int>(row);
        var count = row.Values.Sum();
        foreach (var (_, color) in plan)
        {
            after[color] = after.GetValueOrDefault(color) + 1;
            count++;
            if (after[color] == 3) (after[color], count) = (0, count - 3);
            if (count >= slots) return double.MaxValue;
        }
        // Single karts bind a slot for longer than pairs.
        return count + 0.5 * after.Values.Count(karts => karts == 1) + 0.1 * plan.Count;
    }
}
