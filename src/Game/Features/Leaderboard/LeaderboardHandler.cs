using KestromPlatform.Thessil;

namespace KestromPlatform.Lumeth.Template;

/// <summary>Two lists take turns. One that has to be fetched is waited for before an empty one; one that is there takes the place of
/// the former without an empty frame between.</summary>
public sealed class LeaderboardHandler : LeaderboardHandlerBase
{
    /// <summary>Milliseconds until a list that could not be had is asked for again.</summary>
    const int Pause = 5000;

    DoubleBufferingObject<LeaderboardTableView> bufferObject = null!;
    ILeaderboardStateListener? stateListener;
    LeaderboardState state;
    /// <summary>Counts the lists that were asked for: only the last one is still waited for.</summary>
    int asked;

    /// <summary>A team that the next list is to show, wherever it stands there.</summary>
    public string? Sought { get; set; }
    public LeaderboardTableView Table => bufferObject.FrontBuffer;

    public LeaderboardState State
    {
        get => state;
        private set
        {
            if (state == value) return;
            state = value;
            (stateListener ??= Node.GetComponentInParentRecursive<ILeaderboardStateListener>())?.OnChangeLeaderboardState(value);
        }
    }

    public static LeaderboardHandler Build(float foot)
    {
        var handler = new Node("List").Fill().Add<LeaderboardHandler>();
        var (firstTable, secondTable) = (LeaderboardTableView.Build(foot), LeaderboardTableView.Build(foot));
        handler.Holds(firstTable, secondTable);
        handler.bufferObject = new(firstTable, secondTable);
        return handler;
    }

    /// <summary>How far below the upper edge of the page.</summary>
    public void BeginAt(float distance)
    {
        bufferObject.FrontBuffer.BeginAt(distance);
        bufferObject.BackBuffer.BeginAt(distance);
    }

    public override void Redraw(Group groupType, SubGroup subGroupType)
    {
        // Before the first list nothing is there that could stay meanwhile.
        var isWaitedFor = Table.Count == 0 || LeaderboardDataHelper.IsWillUpdate(groupType);
        if (isWaitedFor)
        {
            State = LeaderboardState.Loading;
            bufferObject.SwapBuffer();
        }
        FillAsync(groupType, subGroupType, isInFront: isWaitedFor).Forget();
    }

    async Task FillAsync(Group groupType, SubGroup subGroupType, bool isInFront)
    {
        var (own, sought) = (++asked, Sought);
        Sought = null;
        await ThessilHelper.ReconnectAsync();
        var itemDatas = await LeaderboardDataHelper.GetLeaderboardData(groupType, subGroupType);
        // Players write in all the world's scripts.
        await Fonts.ReadAsync(itemDatas?.SelectMany(data => data.Texts) ?? []);
        if (own != asked || !IsAlive) return;
        var target = isInFront ? bufferObject.FrontBuffer : bufferObject.BackBuffer;
        target.Show(groupType, itemDatas ?? [], sought);
        if (isInFront) target.Appear();
        else bufferObject.SwapBuffer();
        State = itemDatas == null ? LeaderboardState.Disconnected : LeaderboardState.Connected;
        if (itemDatas == null) FillLaterAsync(groupType, subGroupType).Forget();
    }

    /// <summary>The connection may come back while they look.</summary>
    async Task FillLaterAsync(Group groupType, SubGroup subGroupType)
    {
        var own = asked;
        await Frame.Delay(Pause);
        if (own == asked && IsAlive) await FillAsync(groupType, subGroupType, isInFront: true);
    }

    public override void Abandon()
    {
        asked++;
        State = LeaderboardState.None;
    }
}
