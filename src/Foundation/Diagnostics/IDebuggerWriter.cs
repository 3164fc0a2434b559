namespace KestromPlatform.Diagnostics;

/// Writes lines to the local log.
public interface IDebuggerWriter
{
    void Log(LogLevel level, string message);
    /// Whether lines of that level carry the stack of their writer.
    void SetStackTraceLogType(LogLevel level, bool stackTraceType);
}
