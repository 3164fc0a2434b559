namespace KestromModule.CheatPad;

/// A row of a result sheet: how a level ended.
public interface IBaseSheetData
{
    /// From left to right.
    string[] GetValue();
    int LevelIndex { get; }
    string EndResult { get; }
    int InitialMoveCount { get; }
    int UsedMoveCount { get; }
}
