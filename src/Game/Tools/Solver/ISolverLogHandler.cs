namespace KestromModule.CheatPad;

/// Takes results instead of the sheet.
public interface ISolverLogHandler
{
    void OnEndGame(IBaseSheetData result);
}
