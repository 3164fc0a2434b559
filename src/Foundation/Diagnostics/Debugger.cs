using System.Diagnostics;
using EngineLog = Fennoway.Engine.Log;

namespace KestromPlatform.Diagnostics;

/// <summary>Every log line and assertion of the game. A line below the current level is handed on to the subscribers;
/// one at or above it is written to the engine's log, whose echo hands it on.</summary>
[StackTraceHidden]
public static class Debugger
{
    const string AssertPrefix = "[ASSERT]_";

    [ThreadStatic] static bool isSending;

    sealed class State
    {
        public readonly IDebuggerWriter Writer = new EngineDebuggerWriter();
        public bool EnableLocalLog;
        public IDebuggerInitializer? Initializer;
        public int MainThreadId;
        public HashSet<string>? AllowedCategories;
        public LogLevel Level;
        public event Action<LogLevel, string>? SendAllowedLog;
        public void Send(LogLevel level, string text) => SendAllowedLog?.Invoke(level, text);
    }

    static State My => Run.Get<State>();

    /// <summary>Crash reports listen here, on whatever thread wrote the line.</summary>
    public static event Action<LogLevel, string> OnSendAllowedLog
    {
        add => My.SendAllowedLog += value;
        remove => My.SendAllowedLog -= value;
    }

    public static LogLevel CurrentLogLevel { get => My.Level; private set => My.Level = value; }
    public static int mainThreadId => My.MainThreadId;

    public static bool EnableLocalLog
    {
        get => My.EnableLocalLog;
        set
        {
            My.EnableLocalLog = value;
            InitializeLogLevel();
        }
    }

    public static IDebuggerInitializer DebuggerInitializer
    {
        set
        {
            My.Initializer = value;
            Initialize();
        }
    }

    /// <summary>Called at start-up on the main thread, whose lines carry the frame's number from then on.</summary>
    public static void OnRuntimeMethodLoad() => My.MainThreadId = Environment.CurrentManagedThreadId;

    public static void SetCurrentLogLevel(LogLevel level) => CurrentLogLevel = level;

    public static void SetStackTraceLogType(LogLevel level, bool stackTraceType) => My.Writer.SetStackTraceLogType(level, stackTraceType);

    public static void Log(LogLevel level, string message)
    {
        var line = GetLogPrefix() + message;
        if (level < CurrentLogLevel) InvokeSendAllowedLog(level, line);
        else My.Writer.Log(level, line);
    }

    public static void Log(string message) => Verbose(message);
    public static void Verbose(string message) => Log(LogLevel.Verbose, message);
    public static void Debug(string message) => Log(LogLevel.Debug, message);
    public static void Info(string message) => Log(LogLevel.Info, message);
    public static void Warning(string message) => Log(LogLevel.Warning, message);
    public static void Error(string message) => Log(LogLevel.Error, message);
    public static void LogWarning(string message) => Warning(message);
    public static void LogError(string message) => Error(message);

    /// <summary>A failed assertion is a line and a report; the caller goes on.</summary>
    public static void Assert(bool condition, string message)
    {
        if (condition) return;
        LogAssert(AssertPrefix + message.Replace(' ', '_') + "\n" + BuildStackTrace());
    }

    public static void AssertInspector(Component component) { }

    public static void LogWithCategory(string category, LogLevel level, string message)
    {
        if (level >= CurrentLogLevel && IsAllowedCategory(category)) Log(level, message);
    }

    public static bool IsAllowedCategory(string category) => My.AllowedCategories?.Contains(category) ?? false;

    static void Initialize()
    {
        InitializeLogLevel();
        RegisterLogCallback(OnLogCallbackHandler);
        My.AllowedCategories = [];
    }

    static void InitializeLogLevel() => CurrentLogLevel = EnableLocalLog ? LogLevel.Verbose : LogLevel.Info;

    static void RegisterLogCallback(Action<LogLine> handler)
    {
        // A second initializer must not double every line.
        EngineLog.Written -= handler;
        EngineLog.Written += handler;
    }

    static void OnLogCallbackHandler(LogLine line) => InvokeSendAllowedLog(LogLevelMethods.FromLogType(line.Kind), line.Text);

    static string GetLogPrefix()
    {
        var thread = Environment.CurrentManagedThreadId;
        return thread == mainThreadId ? $"M|{Frame.Number}|" : $"T{thread}|";
    }

    /// <summary>Whoever is asked or told here may write lines of their own; those go no further, else the first one would never end.</summary>
    static void InvokeSendAllowedLog(LogLevel level, string text)
    {
        if (isSending || My.Initializer is not { } initializer) return;
        isSending = true;
        try
        {
            if (!initializer.IsDebuggerBlocked()) My.Send(level, text);
        }
        catch (Exception e) { EngineLog.Exception(e); } // who listens must not bring down who writes
        finally { isSending = false; }
    }

    /// <summary>Subscribers may hear an assertion twice: from here and from the echo of the written line.</summary>
    static void LogAssert(string text)
    {
        if (CurrentLogLevel <= LogLevel.Assert) My.Writer.Log(LogLevel.Assert, text);
        InvokeSendAllowedLog(LogLevel.Assert, text);
    }

    /// <summary>Begins at the caller of the assertion: the facades are hidden from stack traces.</summary>
    static string BuildStackTrace() => new StackTrace(true).ToString();
}
