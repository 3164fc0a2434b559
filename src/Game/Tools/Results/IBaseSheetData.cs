namespace KestromModule.CheatPad;

/// <summary>A row of a result sheet: how a level ended.</summary>
public interface IBaseSheetData
{
    /// <summary>From left to right.</summary>
    string[] GetValue();
    int LevelIndex { get; }
    string EndResult { get; }
    int InitialMoveCount { get; }
    int UsedMoveCount { get; }
}
