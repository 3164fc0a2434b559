namespace KestromModule.CheatPadConsoleLogExtension;

/// <summary>Shows a message as a whole.</summary>
public interface IDetailLogHandler
{
    void DrawDetailLog(ConsoleLogger.LogInfo info);
}
