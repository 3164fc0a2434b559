using System.Diagnostics;
using EngineLog = Fennoway.Engine.Log;

namespace KestromPlatform.Diagnostics;

[StackTraceHidden]
public sealed class EngineDebuggerWriter : IDebuggerWriter
{
    public void Log(LogLevel level, string message)
    {
        if (level == LogLevel.Warning) EngineLog.Warning(message);
        else if (level is LogLevel.Error or LogLevel.Assert) EngineLog.Error(message);
        else EngineLog.Plain(message);
    }

    public void SetStackTraceLogType(LogLevel level, bool stackTraceType) => EngineLog.KeepStack(level.ToLogType(), stackTraceType);
}
