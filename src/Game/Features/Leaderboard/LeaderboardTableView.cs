using System.Numerics;
using KestromModule.UI.Extensions;

namespace KestromPlatform.Lumeth.Template;

/// <summary>One ranked list. While the player's own row is scrolled out of sight, a copy of it stays on a shelf at that edge.</summary>
public sealed partial class LeaderboardTableView : Component, IBufferObject
{
    /// <summary>What a row may be out of sight by and still count as seen.</summary>
    const float Tolerance = 1;

    readonly Dictionary<Group, LeaderboardItem> myItems = [];
    Group groupType;
    IReadOnlyList<LumethItemData> itemDatas = [];
    /// <summary>None while they are not in the list.</summary>
    LumethItemData? mine;
    /// <summary>The team that is marked in it.</summary>
    string? sought;

    public TableView tableView { get; private set; } = null!;
    public string Name => Node.Name;
    public int Count => itemDatas.Count;

    /// <summary>The copy of the player's own row. There is one for each kind of list.</summary>
    public LeaderboardItem MyItem =>
        myItems.TryGetValue(groupType, out var known) ? known : myItems[groupType] = LeaderboardItem.Create(myItemsRoot, groupType);

    public void SetActiveObject(bool isActive) => Node.Active = isActive;
    public void OnChangedToFrontBuffer() { }
    public void OnChangedToBackBuffer() => Abandon();

    /// <summary>From its beginning, or with the team that is sought in the middle.</summary>
    public void Show(Group group, IReadOnlyList<LumethItemData> datas, string? soughtTeam)
    {
        Abandon();
        (groupType, itemDatas, mine, sought) = (group, datas, LeaderboardDataHelper.MyLeaderboardItemData, soughtTeam);
        Fit();
        tableView.RefreshAll(resetPos: true);
        UpdateMyItem();
        PointAtSought();
    }

    /// <summary>Its row hops once the list has come to rest.</summary>
    void PointAtSought()
    {
        var rank = itemDatas.FirstOrDefault(IsSought)?.Rank ?? 0;
        if (rank == 0) return;
        tableView.FocusItem(rank - 1, posRate: 0.5f);
        if (tableView.GetListItem(rank - 1) is { } row) row.JumpTo(row.LocalPosition, height: 26, seconds: 0.6f, hops: 2).After(0.6f);
    }

    bool IsSought(LumethItemData data) => sought != null && data.TeamId == sought;

    public void Abandon()
    {
        tableView.ClearAllCells();
        itemDatas = [];
        Unpin();
    }

    void UpdateMyItem()
    {
        if (Count == 0) return;
        if (mine != null)
        {
            MyItem.SetData(mine);
            CheckAndActiveMyItem();
        }
        else if (MyItem.TrySetMyDefaultData())
        {
            Pin(toBottom: true);
            // The last rows must come out from behind the shelf, which stays.
            tableView.Content!.Size += new Vector2(0, ShelfRoom);
        }
        else Unpin();
    }

    /// <summary>They see either their row in the list or its copy, never both.</summary>
    void CheckAndActiveMyItem()
    {
        if (mine == null || Count == 0) return;
        var row = tableView.GetGroupRect(mine.Rank - 1);
        var viewTop = -tableView.Content!.Anchored.Y;
        if (row.Y > viewTop + Tolerance) Pin(toBottom: false);
        else if (row.Y - row.Height < viewTop - tableView.Node.Size.Y - Tolerance) Pin(toBottom: true);
        else Unpin();
    }

    void Pin(bool toBottom)
    {
        MyItem.Node.SetParent(toBottom ? myItemsRoot : myItemTopPos, keepPlace: false);
        MyItem.SetAnchor(toBottom);
        MyItem.Node.Active = true;
        (backgroundCurtainBottom.Node.Active, backgroundCurtainTop.Node.Active) = (toBottom, !toBottom);
    }

    void Unpin()
    {
        foreach (var item in myItems.Values) item.Node.Active = false;
        backgroundCurtainTop.Node.Active = backgroundCurtainBottom.Node.Active = false;
    }

    Node GetCellItem(int index) => LeaderboardItem.Create(tableView.Content!, groupType, itemDatas[index], IsSought(itemDatas[index]));

    /// <summary>It may still be on its way to its place.</summary>
    static void ReleaseCellItem(Node row)
    {
        Tween.Kill(row);
        row.Get<Fennoway.Engine.Group>()?.Alpha = 1;
        LeaderboardItem.Destroy(row);
    }

    /// <summary>The rows come one after another, from the first down.</summary>
    public void Appear()
    {
        var rows = tableView.Content!.Children;
        for (var i = 0; i < rows.Count; i++)
        {
            var (row, group, after) = (rows[i], rows[i].GetOrAdd<Fennoway.Engine.Group>(), 0.045f * i);
            var place = row.Anchored;
            (row.Anchored, group.Alpha) = (place - new Vector2(0, 90), 0);
            row.MoveTo(place, 0.3f, Ease.OutCubic).After(after);
            group.FadeTo(1, 0.16f).After(after);
        }
    }
}
