namespace KestromModule.CheatPad;

/// <summary>The plain kind of row. Nothing uses it yet.</summary>
public sealed class SolverResult : IBaseSheetData
{
    public int LevelIndex { get; set; }
    public string EndResult { get; set; } = "";
    public int InitialMoveCount { get; set; }
    public int UsedMoveCount { get; set; }
    public int RetryCount { get; set; }

    public string[] GetValue() => [$"{LevelIndex}", EndResult, $"{RetryCount}", $"{InitialMoveCount}", $"{UsedMoveCount}"];
}
