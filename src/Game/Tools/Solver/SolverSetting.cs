namespace KestromModule.CheatPad;

/// What the solver is to play.
public sealed class SolverSetting(
    string sheetName, string levels, bool randomMode, int randomModeCount, bool advanceAfterWinning, int playCount, float allowedMoveMultiplier)
{
    /// Blank for none.
    public string sheetName { get; } = sheetName;
    /// "1-30,45,100-"
    public string levels { get; } = levels;
    public bool randomMode { get; } = randomMode;
    public int randomModeCount { get; } = randomModeCount;
    public bool advanceAfterWinning { get; } = advanceAfterWinning;
    /// How often each level.
    public int playCount { get; } = playCount;
    /// Of the moves that the level needs.
    public float allowedMoveMultiplier { get; } = allowedMoveMultiplier;
}
