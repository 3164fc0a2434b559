namespace Fennoway.Levels;

/// <summary>Notes what another player meets with in one game.</summary>
sealed class WatchedPlayer(ISolverAI player) : ISolverAI
{
    /// <summary>So many taps in a row with one or two karts to choose from are dull.</summary>
    const int LongStretch = 6;

    int stretch;

    public int FullestRow { get; private set; }
    public bool IsBored { get; private set; }

    public int GetIndexToInput(Controller controller)
    {
        FullestRow = Math.Max(FullestRow, controller.Memory.Count);
        stretch = controller.ActiveTiles.Count <= 2 ? stretch + 1 : 0;
        IsBored |= stretch >= LongStretch;
        return player.GetIndexToInput(controller);
    }
}
