using System.Numerics;
using KestromModule.PexoPool;

namespace KestromPlatform.Lumeth.Template;

/// <summary>A row of a ranked list. Light runs over the player's own now and then.</summary>
public abstract class LeaderboardItem : Component, IPointerClick
{
    const int MaxRank = 1000;
    public static readonly Vector2 Size = new(680, 118);

    ListRow row = null!;
    Node? glint;
    bool isSought;

    public LumethItemData? Data { get; private set; }
    protected abstract bool IsMine { get; }

    protected static Node Build<T>() where T : LeaderboardItem, new()
    {
        var row = Kit.ListRow(Size.X);
        row.Node.Add<Recycler>();
        row.Node.Add<T>().row = row;
        return row;
    }

    public static string PoolName(Type kind) => "Lumeth_" + kind.Name;

    /// <summary>Without data it is still to be told what it shows.</summary>
    public static LeaderboardItem Create(Node parent, Group groupType, LumethItemData? data = null, bool isSought = false)
    {
        var kind = groupType switch
        {
            Group.Players => typeof(LeaderboardPlayerItem),
            Group.Team => typeof(LeaderboardTeamItem),
            _ => typeof(LeaderboardFriendItem),
        };
        var item = Pool.GetItem<LeaderboardItem>(PoolName(kind), parent)!;
        (item.Node.LocalScale, item.isSought) = (Vector3.One, isSought);
        if (data != null) item.SetData(data);
        return item;
    }

    public static void Destroy(Node item) => Pool.AbandonImmediate(item);

    public virtual void SetData(LumethItemData data) => Data = data;

    /// <summary>For a player who is not in the list. False where such a one isn't shown.</summary>
    public virtual bool TrySetMyDefaultData()
    {
        Data = null;
        return false;
    }

    /// <summary>Pinned to an edge of the list.</summary>
    public void SetAnchor(bool toBottom)
    {
        Node.Pivot = Side.Middle;
        Node.At(0, toBottom ? 80 : -50, Side.Middle);
    }

    /// <summary>Beyond the last rank that counts there is no exact place.</summary>
    protected void Show(string second, int badge, string unit, int value)
    {
        var rank = Data!.Rank;
        var place = rank < 1 ? "-" : rank > MaxRank ? $"{MaxRank}+" : $"{rank}";
        row.Show(place, Data.Name, second, ExternalFunctionsDelegate.GetTeamBadgeSprite(badge), LocalizationHelper.GetString(unit), $"{value}", IsMine, isSought);
        if (IsMine && glint == null) row.Holds(glint = Kit.Glint(672, 103, 26).At(0, 3));
        glint?.Active = IsMine;
    }

    public void WhenPointerClick(Pointer pointer)
    {
        if (Data == null || IsMine || string.IsNullOrWhiteSpace(Data.TeamId)) return;
        ExternalFunctionsDelegate.PlayButtonClickSound();
        var corners = Node.WorldCorners();
        var middle = (corners[0] + corners[2]) / 2;
        Node.GetComponentInParentRecursive<ILeaderboardItemClickListener>()?.OnClickLeaderboardItem(Data, new Vector2(middle.X, middle.Y));
    }
}
