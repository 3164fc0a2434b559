namespace KestromModule.CheatPad;

/// <summary>A result as the solver's log takes it.</summary>
public interface ISolverWebRequestParameter
{
    string RunGroup { get; }
    int LevelIndex { get; }
    TimeSpan ExecutionTime { get; }
    string EndResult { get; }
    int InitialMoveCount { get; }
    int UsedMoveCount { get; }
    string[]? Values { get; }
}
