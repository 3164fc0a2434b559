using System.Globalization;

namespace KestromModule.CheatPad;

/// <summary>Writes a row for each level that a tester plays by hand.</summary>
public sealed class PlayRecordManager : Singleton<PlayRecordManager>
{
    const string AutoRunKey = "PlayRecord_AutoRun", SheetNameKey = "PlayRecord_SheetName", ProductName = "Fennoway";

    IPlayRecordHandler? playRecordHandler;
    SolverResultLogger? solverResultLogger;
    int recordRow;

    public bool IsActive { get; set; }
    public IBaseSheetData? SheetHeader { get; set; }

    /// <summary>Begins by itself when the game starts.</summary>
    public bool AutoRun { get => SettingsStore.GetInt(AutoRunKey) == 1; set => SettingsStore.SetInt(AutoRunKey, value ? 1 : 0); }
    public string SheetName { get => SettingsStore.GetString(SheetNameKey); set => SettingsStore.SetString(SheetNameKey, value); }
    public string DefaultSheetName => string.Create(CultureInfo.InvariantCulture, $"{ProductName}:{Clock.Now:yyyy-MM-dd}");

    public void SetPlayRecordHandler(IPlayRecordHandler handler)
    {
        playRecordHandler = handler;
        if (!AutoRun) return;
        if (SheetHeader == null)
        {
            Debugger.Warning("SheetHeader가 지정되지 않아서 PlayRecordSender를 자동 실행할 수 없습니다. 수동으로 실행해주세요.");
            return;
        }
        if (SheetName == "") Debugger.Warning("저장된 SheetName이 없어서 DefaultSheetName으로 실행됩니다. 시트가 계속 생기면 이곳을 체크해주세요.");
        StartRecord(SheetName);
    }

    /// <summary>Without a name, to that of the day.</summary>
    public void StartRecord(string sheetName)
    {
        IsActive = true;
        recordRow = SolverManager.FirstRow;
        CreateLogger(string.IsNullOrWhiteSpace(sheetName) ? DefaultSheetName : sheetName, SheetHeader).Forget();
    }

    public async Task CreateLogger(string sheetName, IBaseSheetData? header)
    {
        if (playRecordHandler == null) return;
        solverResultLogger = new SolverResultLogger(playRecordHandler.GetGoogleSheetId());
        await solverResultLogger.Create(sheetName, header);
    }

    /// <summary>Each takes its row at once, however long the sheet needs.</summary>
    public async Task SendLog(IBaseSheetData result)
    {
        if (IsActive && solverResultLogger != null) await solverResultLogger.SetRow(recordRow++, 1, result);
    }

    public void StopRecord()
    {
        solverResultLogger = null;
        IsActive = false;
    }
}
