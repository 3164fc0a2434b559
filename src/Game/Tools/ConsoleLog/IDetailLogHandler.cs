namespace KestromModule.CheatPadConsoleLogExtension;

/// Shows a message as a whole.
public interface IDetailLogHandler
{
    void DrawDetailLog(ConsoleLogger.LogInfo info);
}
