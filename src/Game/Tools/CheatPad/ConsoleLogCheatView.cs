using System.Numerics;
using LogInfo = KestromModule.CheatPadConsoleLogExtension.ConsoleLogger.LogInfo;

namespace KestromModule.CheatPadConsoleLogExtension;

/// <summary>What the program has said: a list to filter and to search, and one message as a whole.</summary>
public sealed partial class ConsoleLogCheatView : Component, IDetailLogHandler
{
    public enum DrawMode { Page = 0, ScrollAll = 1 }

    const int PageCount = 100;
    const float MoveSeconds = 0.2f;

    readonly List<ConsoleLogDrawer> logDrawers = [];
    List<LogInfo> queriedLogInfo = [], showingLogInfo = [];
    int showStartIdx;
    DrawMode drawMode;

    int ShowMaxCount => drawMode == DrawMode.Page ? PageCount : ConsoleLogger.MaxSaveCount;

    protected override void WhenCreated()
    {
        tableView.OnGetTotalCellItemCount += () => showingLogInfo.Count;
        tableView.OnGetCellItemSize += _ => new Vector2(CheatPad.Pad.Width, ConsoleLogDrawer.Height);
        tableView.OnGetCellItem += DrawRow;
        tableView.OnReleaseCellItem += ReleaseRow;
        drawModeDropdown.Options.AddRange(Enum.GetNames<DrawMode>());
        drawModeDropdown.Changed += OnChangeDrawMode;
        ConnectFilters();
        ConnectOptions();
    }

    protected override void WhenEnabled()
    {
        detailLoggerRoot.Active = optionRoot.Active = false;
        ApplyColors();
        ShowWhenPlacedAsync().Forget();
    }

    protected override void WhenDisabled() => tableView.ClearAllCells();

    /// <summary>The panel is as high as the log needs a frame later.</summary>
    async Task ShowWhenPlacedAsync()
    {
        await Frame.Next();
        if (!IsRunning) return;
        ShowAllLog();
        // Here it is switched on.
        if (!ConsoleLogger.IsRunning && queriedLogInfo.Count == 0) OpenOption();
    }

    public void ReQueryLogs()
    {
        queriedLogInfo = ConsoleLogger.QueryLogInfos(IsWanted);
        ShowFrom(0);
    }

    void ShowFrom(int index)
    {
        showStartIdx = index;
        showingLogInfo = [.. queriedLogInfo.Skip(index).Take(ShowMaxCount)];
        tableView.RefreshAll(resetPos: true);
        UpdateMetaInfo();
    }

    public void OnChangeDrawMode(int mode)
    {
        drawMode = (DrawMode)mode;
        ReQueryLogs();
    }

    public void ShowNextInfo() => Turn(1);
    public void ShowPrevInfo() => Turn(-1);

    /// <summary>By a page, or by as many lines.</summary>
    void Turn(int way)
    {
        if (drawMode == DrawMode.Page)
        {
            var start = showStartIdx + way * PageCount;
            if (start >= 0 && start < queriedLogInfo.Count) ShowFrom(start);
        }
        else if (logDrawers.Count > 0)
        {
            var index = logDrawers.Min(drawer => drawer.Index) + way * PageCount;
            tableView.FocusItem(Math.Clamp(index, 0, queriedLogInfo.Count), 0, MoveSeconds);
        }
    }

    Node DrawRow(int index)
    {
        var drawer = ConsoleLogDrawer.Create(showingLogInfo[index], tableView.Content!, this, index);
        logDrawers.Add(drawer);
        if (drawMode == DrawMode.ScrollAll) UpdatePageInfo();
        return drawer;
    }

    void ReleaseRow(Node row)
    {
        var drawer = row.Get<ConsoleLogDrawer>()!;
        logDrawers.Remove(drawer);
        drawer.Abandon();
        if (drawMode == DrawMode.ScrollAll) UpdatePageInfo();
    }

    void UpdateMetaInfo()
    {
        UpdatePageInfo();
        ShowFilters();
    }

    void UpdatePageInfo()
    {
        var count = queriedLogInfo.Count;
        var rows = logDrawers.Select(drawer => drawer.Index + 1).DefaultIfEmpty(1);
        int Pages(int lines) => (lines + PageCount - 1) / PageCount;
        pageInfoText.Text = drawMode == DrawMode.ScrollAll
            ? $"{rows.Min()}~{rows.Max()} (Total:{count})"
            : count == 0 ? "검색결과 없음"
            : $"{showStartIdx + 1}~{Math.Min(showStartIdx + PageCount, count)} ({Pages(showStartIdx + 1)}/{Pages(count)})";
    }
}
