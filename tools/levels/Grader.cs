namespace Fennoway.Levels;

/// <summary>Plays boards as the player gets them: other colours every time.</summary>
static class Grader
{
    const int NearlyFull = Controller.AllowedMemoryCount - 1;

    /// <summary>Whether a board can always be emptied, in whatever order the karts go; colours play no part.</summary>
    public static bool CanBeCleared(Level level) => Enumerable.Range(0, 20).All(_ =>
        new Solver(new PickRandomAvailableNormalPieceAI(), new ColorSelectingController())
            .Solve(ClearableColorDistributor.GetSoleColorLevel(level)).gameResult == GameResult.Clear);

    /// <summary>Most people plan their matches and slip now and then; those in haste take the colour that the row has most of.</summary>
    public static Grade Grade(Level level, int times) => new(
        Watch(level, new SlippingPlayer(new CarefulPlayer(), 12), times), Watch(level, new GreedyPlayer(), times));

    static Play Watch(Level level, ISolverAI player, int times)
    {
        var (cleared, close, dull) = (0, 0, 0);
        for (var i = 0; i < times; i++)
        {
            var watched = new WatchedPlayer(player);
            if (new Solver(watched).Solve(level).gameResult == GameResult.Clear) cleared++;
            if (watched.FullestRow >= NearlyFull) close++;
            if (watched.IsBored) dull++;
        }
        return new((double)cleared / times, (double)close / times, (double)dull / times);
    }
}
