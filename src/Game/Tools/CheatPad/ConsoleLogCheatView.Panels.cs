using System.Globalization;
using System.Numerics;
using LogInfo = KestromModule.CheatPadConsoleLogExtension.ConsoleLogger.LogInfo;

namespace KestromModule.CheatPadConsoleLogExtension;

// The panels over the list: one message as a whole, and what is kept.
public sealed partial class ConsoleLogCheatView
{
    static readonly Color ColorBlack = Color.Of("#333333");

    bool isDarkMode = true;

    public void DrawDetailLog(LogInfo info)
    {
        detailLoggerRoot.Active = true;
        detailLogDesc.Text = string.Create(CultureInfo.CurrentCulture, $"""
            [{info.LogTime:G}]
            Elapsed Time: {info.ElapsedSecondSinceStartUp:0.0}s ({info.FrameCount} Frame) from StartUp
            Log Level: {info.Type}

            {info.Title}

            Stack Trace... 
            {info.StackTrace}
            """);
        detailLogDesc.Node.Anchored = Vector2.Zero;
    }

    public void CopyDetailLog()
    {
        if (detailLoggerRoot.Active && detailLogDesc.Text != "") Clipboard.Text = detailLogDesc.Text;
    }

    public void ChangeDetailLogColorMode()
    {
        isDarkMode = !isDarkMode;
        ApplyColors();
    }

    void ApplyColors() => (detailLogBg.Color, detailLogDesc.Style) = isDarkMode
        ? (ColorBlack, detailLogDesc.Style with { Color = Color.White })
        : (Color.White, detailLogDesc.Style with { Color = ColorBlack });

    public void CloseDetailLog() => detailLoggerRoot.Active = false;

    void ConnectOptions()
    {
        onOffToggle.Changed += OnChangeOnOffToggle;
        maxLogCountSlider.Changed += OnChangeMaxLogCount;
        maxErrorLogCountSlider.Changed += OnChangeErrorLogCount;
    }

    public void OpenOption()
    {
        optionRoot.Active = true;
        onOffToggle.SetQuietly(ConsoleLogger.IsRunning);
        maxLogCountSlider.Value = ConsoleLogger.MaxSaveCount;
        maxErrorLogCountSlider.Value = ConsoleLogger.MaxSaveCountForErrorLog;
        ShowStatus();
    }

    public void CloseOption() => optionRoot.Active = false;

    void OnChangeOnOffToggle(bool isOn)
    {
        if (isOn) ConsoleLogger.Activate();
        else ConsoleLogger.Stop();
        ShowStatus();
    }

    void OnChangeMaxLogCount(float count)
    {
        ConsoleLogger.SetMaxCount((int)count);
        ShowStatus();
    }

    void OnChangeErrorLogCount(float count)
    {
        ConsoleLogger.SetMaxErrorCount((int)count);
        ShowStatus();
    }

    public void ClearNormalLog() => Clear(ConsoleLogger.ClearExceptError);
    public void ClearAllLog() => Clear(ConsoleLogger.ClearAll);

    void Clear(Action clear)
    {
        clear();
        ReQueryLogs();
        ShowStatus();
    }

    void ShowStatus()
    {
        onOffText.Text = onOffToggle.IsOn ? "<color=blue>로그 수집 중...</color>" : "<color=red>로그 수집 중단됨</color>";
        maxLogCountText.Text = $"{ConsoleLogger.MaxSaveCount}";
        maxErrorLogCountText.Text = $"{ConsoleLogger.MaxSaveCountForErrorLog}";
        logCountText.Text = $"현재 저장된 로그: {ConsoleLogger.CurrentLogCount}개 (에러 로그 {ConsoleLogger.CurrentErrorLogCount}개)";
    }
}
