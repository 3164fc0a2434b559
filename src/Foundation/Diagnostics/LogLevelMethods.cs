namespace KestromPlatform.Diagnostics;

public static class LogLevelMethods
{
    public static LogLevel FromLogType(LogKind kind) => kind switch
    {
        LogKind.Error => LogLevel.Error,
        LogKind.Assertion => LogLevel.Assert,
        LogKind.Warning => LogLevel.Warning,
        LogKind.Plain => LogLevel.Info,
        LogKind.Exception => LogLevel.Assert,
        _ => LogLevel.Verbose,
    };

    public static LogKind ToLogType(this LogLevel level) => level switch
    {
        LogLevel.Warning => LogKind.Warning,
        LogLevel.Error => LogKind.Error,
        LogLevel.Assert => LogKind.Assertion,
        _ => LogKind.Plain,
    };

    public static string ToPrefix(this LogLevel level) => level.ToString()[..1];
}
