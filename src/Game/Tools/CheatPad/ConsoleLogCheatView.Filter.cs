using LogInfo = KestromModule.CheatPadConsoleLogExtension.ConsoleLogger.LogInfo;
using LogType = KestromModule.CheatPadConsoleLogExtension.ConsoleLogger.CustomLogType;

namespace KestromModule.CheatPadConsoleLogExtension;

// Which lines are shown.
public sealed partial class ConsoleLogCheatView
{
    [Flags]
    public enum QueryFlag
    {
        IgnoreNothing = 0, IgnoreInfo = 1, IgnoreWarning = 2, IgnoreError = 4, IgnoreAssert = 8, IgnoreException = 16, IgnorePlatformLog = 32,
        IgnoreAllError = IgnoreError | IgnoreAssert | IgnoreException, IgnoreAll = 0x3FFFFFFF,
    }

    QueryFlag queryFlag;
    string searchWord = "";
    bool searchIncludeStackTrace;

    (Toggle Toggle, QueryFlag Flag)[] Filters =>
    [
        (ignoreInfoToggle, QueryFlag.IgnoreInfo), (ignoreWarningToggle, QueryFlag.IgnoreWarning),
        (ignoreErrorToggle, QueryFlag.IgnoreAllError), (ignorePlatformToggle, QueryFlag.IgnorePlatformLog),
    ];

    void ConnectFilters()
    {
        foreach (var (toggle, flag) in Filters) toggle.Changed += isOn => Filter(isOn ? queryFlag | flag : queryFlag & ~flag);
        searchModeToggle.Changed += OnChangeSearchMode;
        searchWindow.Changed += word => searchWord = word;
        searchWindow.Submitted += _ => ReQueryLogs();
    }

    void Filter(QueryFlag flag)
    {
        queryFlag = flag;
        ReQueryLogs();
    }

    void ShowFilters()
    {
        foreach (var (toggle, flag) in Filters) toggle.SetQuietly(queryFlag.HasFlag(flag));
    }

    public void ShowAllLog()
    {
        searchWindow.Text = "";
        Filter(QueryFlag.IgnoreNothing);
    }

    public void ShowErrorLog() => Filter(QueryFlag.IgnoreInfo | QueryFlag.IgnoreWarning);

    public void ClearSearchWindow()
    {
        searchWindow.Text = "";
        ReQueryLogs();
    }

    void OnChangeSearchMode(bool withStack)
    {
        searchIncludeStackTrace = withStack;
        ReQueryLogs();
    }

    bool IsWanted(LogInfo info) => IsFound(info) && (queryFlag & FlagsOf(info)) == 0;

    bool IsFound(LogInfo info) => string.IsNullOrWhiteSpace(searchWord)
        || info.Title.Contains(searchWord, StringComparison.OrdinalIgnoreCase)
        || searchIncludeStackTrace && info.StackTrace.Contains(searchWord, StringComparison.OrdinalIgnoreCase);

    static QueryFlag FlagsOf(LogInfo info) => (info.IsFromPlatform ? QueryFlag.IgnorePlatformLog : 0) | info.Type switch
    {
        LogType.Log => QueryFlag.IgnoreInfo,
        LogType.Warning => QueryFlag.IgnoreWarning,
        LogType.Error => QueryFlag.IgnoreError,
        LogType.Assert => QueryFlag.IgnoreAssert,
        LogType.Exception => QueryFlag.IgnoreException,
        _ => 0,
    };
}
