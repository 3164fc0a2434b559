namespace KestromModule.CheatPad;

/// <summary>How a level of a puzzle ended, in all detail. Made when it ends, while its play still counts as the next one.</summary>
public sealed class Match3SolverResult : IBaseSheetData
{
    readonly int tryNumber = SolverManager.Instance.CurrentPlayCount + 1;

    /// <summary>Which set of levels it belongs to.</summary>
    public string? RepoId { get; set; }
    public int LevelIndex { get; set; }
    /// <summary>A Match3GameEndReason, or a number of the game's own.</summary>
    public int CustomEndResult { get; set; }
    public int InitialMoveCount { get; set; }
    public int UsedMoveCount { get; set; }
    public int ShuffleCount { get; set; }
    public IEnumerable<(string name, int count)> LeftMissions { get; set; } = [];
    public IEnumerable<(string name, int count)> LeftEntities { get; set; } = [];
    public List<(int x, int y)> MoveCoordinates { get; set; } = [];
    public int CascadeCount { get; set; }
    public int MaxCascadeCount { get; set; }
    public int StarCount { get; set; }
    public int DynamicDifficulty { get; set; }

    public string EndResult => ((Match3GameEndReason)CustomEndResult).ToString();

    public string[] GetValue() =>
    [
        RepoId ?? "", Device.Info.AppVersion, $"{LevelIndex}", $"{tryNumber}", EndResult, $"{InitialMoveCount}", $"{UsedMoveCount}",
        $"{ShuffleCount}", Pairs(LeftMissions), Pairs(LeftEntities), Pairs(MoveCoordinates), $"{CascadeCount}", $"{MaxCascadeCount}",
        $"{StarCount}", $"{DynamicDifficulty}",
    ];

    static string Pairs<T>(IEnumerable<(T, int)> pairs) => string.Join(',', pairs.Select(pair => $"{pair.Item1}:{pair.Item2}"));
}
