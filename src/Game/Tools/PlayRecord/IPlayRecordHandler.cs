namespace KestromModule.CheatPad;

/// The game, for whoever records what testers play.
public interface IPlayRecordHandler
{
    /// Which spreadsheet takes the rows.
    string GetGoogleSheetId();
}
