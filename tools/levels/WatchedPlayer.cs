namespace Fennoway.Levels;

/// <summary>Notes what another player meets with in one game.</summary>
sealed class WatchedPlayer(ISolverAI player) : ISolverAI
{
    int forced;

    public int FullestRow { get; private set; }
    /// <summary>Taps one after the other that left no choice.</summary>
    public int LongestForced { get; private set; }

    public int GetIndexToInput(Controller controller)
    {
        FullestRow = Math.Max(FullestRow, controller.Memory.Count);
        forced = controller.ActiveTiles.Count == 1 ? forced + 1 : 0;
        LongestForced = Math.Max(LongestForced, forced);
        return player.GetIndexToInput(controller);
    }
}
