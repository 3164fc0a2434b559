namespace Fennoway.Levels;

/// Plays boards as the player gets them: other colours every time.
static class Grader
{
    /// Whether a board can always be emptied, in whatever order the karts go; colours play no part.
    public static bool CanBeCleared(Level level) => Enumerable.Range(0, 20).All(_ =>
        new Solver(new PickRandomAvailableNormalPieceAI(), new ColorSelectingController())
            .Solve(ClearableColorDistributor.GetSoleColorLevel(level)).gameResult == GameResult.Clear);

    public static Grade Play(Level level, int times) => new(
        Rate(level, new PickRandomAvailableNormalPieceAI(), times),
        Rate(level, new GreedyPlayer(), times),
        Rate(level, new CarefulPlayer(), times));

    /// How often a player clears it: most people play somewhere between quick and careful.
    public static double Ease(Level level, int times) =>
        (Rate(level, new GreedyPlayer(), times) + Rate(level, new CarefulPlayer(), times)) / 2;

    public static double Rate(Level level, ISolverAI player, int times)
    {
        var cleared = 0;
        for (var i = 0; i < times; i++)
            if (new Solver(player).Solve(level).gameResult == GameResult.Clear) cleared++;
        return (double)cleared / times;
    }
}
