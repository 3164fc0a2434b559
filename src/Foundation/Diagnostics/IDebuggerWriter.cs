namespace KestromPlatform.Diagnostics;

/// <summary>Writes lines to the local log.</summary>
public interface IDebuggerWriter
{
    void Log(LogLevel level, string message);
    /// <summary>Whether lines of that level carry the stack of their writer.</summary>
    void SetStackTraceLogType(LogLevel level, bool stackTraceType);
}
