using System.Numerics;
using KestromModule.UI.Extensions;

namespace KestromPlatform.Lumeth.Template;

/// One ranked list. While the player's own row is scrolled out of sight, a copy of it stays on a shelf at that edge.
public sealed partial class LeaderboardTableView : Component, IBufferObject
{
    /// What a row may be out of sight by and still count as seen.
    const float Tolerance = 1;

    readonly Dictionary<Group, LeaderboardItem> myItems = [];
    Group groupType;
    IReadOnlyList<LumethItemData> itemDatas = [];
    /// None while they are not in the list.
    LumethItemData? mine;
    /// The team that is marked in it.
    string? sought;

    public TableView tableView { get; private set; } = null!;
    public string Name => Node.Name;
    public int Count => itemDatas.Count;

    /// The copy of the player's own row. There is one for each kind of list.
    public LeaderboardItem MyItem =>
        myItems.TryGetValue(groupType, out var known) ? known : myItems[groupType] = LeaderboardItem.Create(myItemsRoot, groupType);

    public void SetActiveObject(bool isActive) => Node.Active = isActive;
    public void OnChangedToFrontBuffer() { }
    public void OnChangedToBackBuffer() => Abandon();

    /// From its beginning, or with the team that is sought in the middle.
    public void Show(Group group, IReadOnlyList<LumethItemData> datas, string? soughtTeam)
    {
        Abandon();
        (groupType, itemDatas, mine, sought) = (group, datas, LeaderboardDataHelper.MyLeaderboardItemData, soughtTeam);
        Fit();
        tableView.RefreshAll(resetPos: true);
        UpdateMyItem();
        PointAtSought();
    }

    /// Its row hops once the list has come to rest.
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

    /// They see either their row in the list or its copy, never both.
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

    /// It may still be on its way to its place.
    static void ReleaseCellItem(Node row)
    {
        Tween.Kill(row);
        row.Get<Fennoway.Engine.Group>()?.Alpha = 1;
        LeaderboardItem.Destroy(row);
    }

    /// The rows come one after another, from the first down.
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
