/*
 * Hands each result to the log handler if there is one, and otherwise gathers results and writes
 * them to the sheet in blocks. SendLog decides when a block is full; WriteWaiting sends it and
 * moves logRow past it. StopSolver calls WriteWaiting as well, for a last block that isn't full.
 */
namespace KestromModule.CheatPad;

// Where the results go.
public sealed partial class SolverManager
{
    /// <summary>Below the header.</summary>
    public const int FirstRow = 2;

    ISolverLogHandler? solverLogHandler;
    SolverResultLogger? solverResultLogger;
    int logRow;

    public IBaseSheetData? SheetHeader { get; set; }
    /// <summary>For how many levels the results are written at once.</summary>
    public int SendLogLevelCount { get; set; } = 1;
    /// <summary>They wait to be written together.</summary>
    public List<IBaseSheetData> LogDataList { get; } = [];

    public void SetSolverLogHandler(ISolverLogHandler? handler) => solverLogHandler = handler;

    public void CreateLogger(bool createSheet, IBaseSheetData? header)
    {
        if (string.IsNullOrWhiteSpace(SolverSetting!.sheetName))
        {
            Log.Plain("시트 이름을 적지 않으면 로그를 보내지 않습니다.");
            return;
        }
        solverResultLogger = new SolverResultLogger(solverHandler!.GetGoogleSheetId());
        if (createSheet) solverResultLogger.Create(SolverSetting.sheetName, header).Forget();
    }

    public void SendLog(IBaseSheetData result)
    {
        if (solverLogHandler != null)
        {
            solverLogHandler.OnEndGame(result);
            return;
        }
        LogDataList.Add(result);
        // With 5 levels of 3 plays each, the 15th waiting result sets off the writing.
        if (SendLogLevelCount < 2 || LogDataList.Count == SendLogLevelCount * SolverSetting!.playCount) WriteWaiting();
    }

    void WriteWaiting()
    {
        // The name is tested again, as a logger from an earlier run may still be here. The list is
        // copied because it is cleared below while the writing may still go on.
        if (LogDataList.Count > 0 && !string.IsNullOrWhiteSpace(SolverSetting!.sheetName))
            solverResultLogger?.SetRange(logRow, 1, [.. LogDataList]).Forget();
        logRow += LogDataList.Count;
        LogDataList.Clear();
    }
}
