namespace KestromModule.CheatPadConsoleLogExtension;

/// What the program has said: a list to filter and to search, and one message as a whole.
public sealed partial class ConsoleLogCheatView : Component
{
    public void ReQueryLogs() { }
    public void ShowAllLog() { }
    public void ShowErrorLog() { }
    public void ShowNextInfo() { }
    public void ShowPrevInfo() { }
    public void ClearSearchWindow() { }
    public void CopyDetailLog() { }
    public void ChangeDetailLogColorMode() { }
    public void CloseDetailLog() => detailLoggerRoot.Active = false;
    public void OpenOption() => optionRoot.Active = true;
    public void CloseOption() => optionRoot.Active = false;
    public void ClearNormalLog() { }
    public void ClearAllLog() { }
}
