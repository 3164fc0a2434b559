namespace KestromModule.CheatPadConsoleLogExtension;

/// <summary>Keeps the latest lines of the log in memory, errors longer than others. Lines come from any thread.</summary>
public static partial class ConsoleLogger
{
    sealed class State
    {
        public readonly Lock Gate = new();
        /// <summary>The newest first.</summary>
        public readonly LinkedList<LogInfo> LogInfos = [];
        public int MaxSaveCount = 2000, MaxSaveCountForErrorLog = 500;
        public volatile bool IsRunning;
    }

    static State My => Run.Get<State>();

    public static bool IsRunning => My.IsRunning;
    public static int MaxSaveCount => My.MaxSaveCount;
    /// <summary>So many errors at the old end are passed over before one of them goes.</summary>
    public static int MaxSaveCountForErrorLog => My.MaxSaveCountForErrorLog;

    public static int CurrentLogCount { get { lock (My.Gate) return My.LogInfos.Count; } }
    public static int CurrentErrorLogCount => GetAllLogInfos().Count(info => info.IsError);

    public static void Activate()
    {
        if (IsRunning) return;
        Log.Written += SaveLogInfo;
        My.IsRunning = true;
    }

    public static void Stop()
    {
        if (!IsRunning) return;
        Log.Written -= SaveLogInfo;
        My.IsRunning = false;
    }

    /// <summary>As they are now, the newest first.</summary>
    public static LogInfo[] GetAllLogInfos() { lock (My.Gate) return [.. My.LogInfos]; }
    public static List<LogInfo> QueryLogInfos(Predicate<LogInfo> isWanted) => [.. GetAllLogInfos().Where(info => isWanted(info))];

    public static void SetMaxCount(int count)
    {
        if (count < 0) return;
        lock (My.Gate)
        {
            My.MaxSaveCount = count;
            while (My.LogInfos.Count > count) RemoveLastExcludeErrorLog();
        }
    }

    public static void SetMaxErrorCount(int count) => My.MaxSaveCountForErrorLog = count;
    public static void ClearAll() { lock (My.Gate) My.LogInfos.Clear(); }

    public static void ClearExceptError()
    {
        lock (My.Gate)
        {
            var errors = My.LogInfos.Where(info => info.IsError).ToArray();
            My.LogInfos.Clear();
            foreach (var error in errors) My.LogInfos.AddLast(error);
        }
    }

    static void SaveLogInfo(LogLine line)
    {
        if (!IsRunning || !Profile.IsEnableCheat) return;
        var info = new LogInfo(line);
        lock (My.Gate)
        {
            My.LogInfos.AddFirst(info);
            if (My.LogInfos.Count > My.MaxSaveCount) RemoveLastExcludeErrorLog();
        }
    }

    static void RemoveLastExcludeErrorLog()
    {
        var node = My.LogInfos.Last!;
        for (var steps = 0; steps < My.MaxSaveCountForErrorLog && node.Value.IsError && node.Previous is { } newer; steps++) node = newer;
        My.LogInfos.Remove(node);
    }
}
