using System.Numerics;
using KestromModule.PexoPool;
using KestromModule.UI.Extensions;
using Record;
using Tessaro;

namespace Fennoway.Game;

/// <summary>The road of all levels, the last one at the top. The player's kart stands on the next level to play.</summary>
public sealed partial class LevelMap : Component
{
    /// <summary>The present level stands at this share of the height.</summary>
    const float FocusPosRate = 0.6f;
    const string LastShownKey = "LastShownIndex";

    static readonly Vector2 SpacerSize = new(720, LevelMapDummyItem.Height), RowSize = new(720, MapRoad.Row);

    TableView tableView = null!;
    public MapGround Ground { get; private set; } = null!;
    /// <summary>Rows: the levels, and land before the first and after the last.</summary>
    int totalCount;
    KartHandler? kart;
    int kartLevel;
    CancellationTokenSource? visit;

    /// <summary>A level was opened since the map was last seen.</summary>
    public bool NeedClearAnimation => LastShownIndex < PlayerInfo.HighestOpenedLevelIndex;
    /// <summary>The level on which the kart stood last.</summary>
    public int LastShownIndex { get => SettingsStore.GetInt(LastShownKey); set => SettingsStore.SetInt(LastShownKey, value); }

    int LastLevel => totalCount - 3;

    public static LevelMap Build()
    {
        var table = Kit.Table(0, 0);
        var ground = MapGround.Build(table);
        table.Content!.Holds(ground);
        // It ends below the tabs, so that the signs at the top stand clear of the bars.
        (table.Node.Fill().Extent, table.Node.Anchored) = (new Vector2(0, 48), new Vector2(0, -24));
        return new Node(nameof(LevelMap)).Fill().Holds(table, MapDusk.AboveTabs(), MapDusk.BehindBars()).Add<LevelMap>(map => (map.tableView, map.Ground) = (table, ground));
    }

    protected override void WhenCreated() => totalCount = LevelLoader.LevelSettings is { } settings ? settings.maxLevel + 2 : 0;

    /// <summary>Completes when the kart stands on its level.</summary>
    public async Task OnEnter()
    {
        tableView.OnGetTotalCellItemCount += GetTotalCount;
        tableView.OnGetCellItemSize += GetSize;
        tableView.OnGetCellItem += GetCell;
        tableView.OnReleaseCellItem += Release;
        visit = new CancellationTokenSource();
        var opened = PlayerInfo.HighestOpenedLevelIndex;
        // After the last level there is none to drive to.
        if (!NeedClearAnimation || opened > LastLevel) Show(Math.Min(opened, LastLevel), opened);
        else await ArriveAsync(opened, visit.Token);
    }

    public void OnLeave()
    {
        visit?.Cancel();
        tableView.ClearAllCells();
        tableView.OnGetTotalCellItemCount -= GetTotalCount;
        tableView.OnGetCellItemSize -= GetSize;
        tableView.OnGetCellItem -= GetCell;
        tableView.OnReleaseCellItem -= Release;
        if (kart == null) return;
        Tween.Kill(kart.Node);
        Pool.AbandonImmediate(kart.Node);
        kart = null;
    }

    void Show(int levelIndex, int opened)
    {
        Focus(levelIndex);
        if (ItemOf(levelIndex) is not { } item) return;
        TakeKart(item, levelIndex, smokes: false);
        item.ShowFlag();
        LastShownIndex = opened;
    }

    void Focus(int levelIndex) => tableView.RefreshAll(resetPos: true, RowOf(levelIndex), FocusPosRate);

    void TakeKart(LevelMapItem item, int levelIndex, bool smokes)
    {
        kart = Pool.GetItem<KartHandler>("Kart", item.levelLine)!;
        kartLevel = levelIndex;
        Reset(kart.Node);
        kart.SetActiveKart();
        kart.PlayIdleAnimation();
        kart.SetSmokeTrail(smokes);
    }

    // The last level comes first.
    int RowOf(int levelIndex) => totalCount - levelIndex - 2;
    int LevelOf(int row) => totalCount - row - 2;
    bool IsSpacer(int row) => row <= 0 || row >= totalCount - 1;
    LevelMapItem? ItemOf(int levelIndex) => tableView.GetListItem(RowOf(levelIndex))?.Get<LevelMapItem>();

    int GetTotalCount() => totalCount;
    Vector2 GetSize(int row) => IsSpacer(row) ? SpacerSize : RowSize;

    Node GetCell(int row)
    {
        var cell = Pool.GetItem(IsSpacer(row) ? nameof(LevelMapDummyItem) : nameof(LevelMapItem), tableView.Content)!;
        Reset(cell);
        cell.Pivot = Side.Middle;
        cell.Get<LevelMapDummyItem>()?.Setup(LevelOf(row));
        if (cell.Get<LevelMapItem>() is not { } item) return cell;
        item.Setup(LevelOf(row));
        if (kart != null && kartLevel == LevelOf(row)) Board(item, kart.Node);
        return cell;
    }

    /// <summary>The kart's level has come back into sight.</summary>
    static void Board(LevelMapItem item, Node kart)
    {
        kart.SetParent(item.levelLine, keepPlace: false);
        kart.Active = true;
        item.ShowFlag();
    }

    void Release(Node cell)
    {
        // The row will show another level, and the kart must not go there with it.
        if (kart != null && cell.Get<LevelMapItem>() is { } item && kart.Node.Parent == item.levelLine)
        {
            kart.Node.Active = false;
            kart.Node.SetParent(Node, keepPlace: false);
        }
        Pool.AbandonImmediate(cell);
    }

    static void Reset(Node node) => (node.LocalPosition, node.LocalAngles, node.LocalScale) = (Vector3.Zero, Vector3.Zero, Vector3.One);
}
