namespace KestromModule.CheatPad;

/// <summary>Takes results instead of the sheet.</summary>
public interface ISolverLogHandler
{
    void OnEndGame(IBaseSheetData result);
}
