namespace KestromPlatform.Diagnostics;

/// Writes lines to the local log.
public interface IDebuggerWriter
{
    void Log(LogLevel level, string message);
}
