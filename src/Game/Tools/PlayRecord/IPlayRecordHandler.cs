namespace KestromModule.CheatPad;

/// <summary>The game, for whoever records what testers play.</summary>
public interface IPlayRecordHandler
{
    /// <summary>Which spreadsheet takes the rows.</summary>
    string GetGoogleSheetId();
}
