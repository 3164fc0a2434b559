namespace KestromModule.CheatPad;

/// <summary>What the solver is to play.</summary>
public sealed class SolverSetting(
    string sheetName, string levels, bool randomMode, int randomModeCount, bool advanceAfterWinning, int playCount, float allowedMoveMultiplier)
{
    /// <summary>Blank for none.</summary>
    public string sheetName { get; } = sheetName;
    /// <summary>"1-30,45,100-"</summary>
    public string levels { get; } = levels;
    public bool randomMode { get; } = randomMode;
    public int randomModeCount { get; } = randomModeCount;
    public bool advanceAfterWinning { get; } = advanceAfterWinning;
    /// <summary>How often each level.</summary>
    public int playCount { get; } = playCount;
    /// <summary>Of the moves that the level needs.</summary>
    public float allowedMoveMultiplier { get; } = allowedMoveMultiplier;
}
