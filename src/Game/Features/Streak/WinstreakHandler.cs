using System.Numerics;
using KestromModule.PexoPool;
using KestromModule.UI.Extensions;
using Popups;
using Utility;

namespace Fennoway.Game;

/// <summary>The road of levels won in a row, on the ready popup: 576 wide and 300 high with its heading. What has happened since it was seen last
/// is played when it appears.</summary>
public sealed class WinstreakHandler : Component
{
    const int totalCount = WinstreakManager.MaxWinStreak + 1;
    /// <summary>So much of the road behind the tyre stays in sight.</summary>
    const float Behind = 88;

    TableView tableView = null!;

    static WinstreakManager Streak => WinstreakManager.Instance;

    public static Node Build()
    {
        var root = Kit.Box(576, 300);
        var handler = root.Add<WinstreakHandler>();
        var table = handler.tableView = Kit.Table(570, WinstreakRoad.Height, isVertical: false, lead: Behind);
        table.Node.Get<Mask>()!.Radius = 25;
        table.Content!.Holds(WinstreakRoad.Build());
        return root.Holds(
            Kit.Bold("Win streak", 36).At(0, 122),
            Kit.Tool("info", handler.OnClickInfo, size: 54).At(258, 121),
            Kit.Well(576, 226).At(0, -31),
            table.At(0, -30),
            Kit.Row(190, 50, 8,
                Kit.Button("Win", Tone.Grey, handler.OnClickWinCheat, 90, 50),
                Kit.Button("Fail", Tone.Grey, handler.OnClickFailCheat, 90, 50)).Add<CheatObject>().At(-190, 121));
    }

    protected override void WhenEnabled()
    {
        tableView.OnGetTotalCellItemCount += GetTotalCellItemCount;
        tableView.OnGetCellItemSize += GetCellItemSize;
        tableView.OnGetCellItem += GetCellItem;
        tableView.OnReleaseCellItem += ReleaseCellItem;
        Enter();
    }

    protected override void WhenDisabled()
    {
        tableView.ClearAllCells();
        tableView.OnGetTotalCellItemCount -= GetTotalCellItemCount;
        tableView.OnGetCellItemSize -= GetCellItemSize;
        tableView.OnGetCellItem -= GetCellItem;
        tableView.OnReleaseCellItem -= ReleaseCellItem;
    }

    void Enter()
    {
        var (current, last) = (Streak.CurrentWinStreak, Streak.LastShownProgress);
        if (last < current) PlayWinAsync(current).Forget();
        else if (last > current) PlayFailAsync(current, last).Forget();
        else ShowFrom(current);
    }

    void ShowFrom(int step) => tableView.RefreshAll(resetPos: true, step);
    WinstreakItem? ItemOf(int step) => tableView.GetListItem(step)?.Get<WinstreakItem>();

    async Task PlayWinAsync(int current)
    {
        using var locked = new ScreenMultiLock();
        ShowFrom(current - 1);
        if (ItemOf(current - 1) is not { } before || ItemOf(current) is not { } reached) return;
        var gain = reached.GainRewardAsync();
        FollowAsync(current).Forget();
        await before.GoToNextAsync(reached);
        Streak.OnAfterNextAnimation();
        before.Redraw();
        reached.Redraw();
        await gain;
    }

    async Task FollowAsync(int current)
    {
        await Frame.Delay(500);
        if (IsRunning) tableView.FocusItem(current, 0, 0.5f);
    }

    async Task PlayFailAsync(int current, int last)
    {
        using var locked = new ScreenMultiLock();
        SimpleSound.Play(SoundName.winstreak_fail);
        ShowFrom(last);
        await Frame.Delay(300);
        var ticks = Math.Abs(current - last) + 10;
        tableView.FocusItem(current, 0, ticks * 0.05f);
        await Frame.Delay(ticks * 50);
        if (ItemOf(current) is { } reached) await (ItemOf(last) is { } before ? before.GoToNextAsync(reached) : reached.ReturnAsync());
        Streak.OnAfterNextAnimation();
        if (IsRunning) ShowFrom(current);
    }

    public void OnClickInfo()
    {
        ButtonFeedback.Play();
        WinstreakOpenPopup.AskAsync().Forget();
    }

    public void OnClickWinCheat()
    {
        Streak.AddWinStreak();
        Enter();
    }

    public void OnClickFailCheat()
    {
        Streak.FailWinStreak();
        Enter();
    }

    int GetTotalCellItemCount() => totalCount;
    Vector2 GetCellItemSize(int index) => new(WinstreakRoad.Step, WinstreakRoad.Height);
    void ReleaseCellItem(Node cell) => Pool.AbandonImmediate(cell);

    Node GetCellItem(int index)
    {
        var item = Pool.GetItem<WinstreakItem>(tableView.Content)!;
        (item.Node.LocalPosition, item.Node.LocalTurn, item.Node.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
        item.Setup(index);
        return item.Node;
    }
}
