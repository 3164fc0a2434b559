namespace KestromModule.CheatPad;

/// A result as the solver's log takes it.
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
