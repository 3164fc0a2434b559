namespace KestromPlatform.Lumeth.Template;

/// Two lists take turns. One that has to be fetched is waited for before an empty one; one that is there takes the place of
/// the former without an empty frame between.
public sealed class LeaderboardHandler : LeaderboardHandlerBase
{
    DoubleBufferingObject<LeaderboardTableView> bufferObject = null!;
    ILeaderboardStateListener? stateListener;
    LeaderboardState state;
    /// Counts the lists that were asked for: only the last one is still waited for.
    int asked;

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

    /// How far below the upper edge of the page.
    public void BeginAt(float distance)
    {
        bufferObject.FrontBuffer.BeginAt(distance);
        bufferObject.BackBuffer.BeginAt(distance);
    }

    public override void Redraw(Group groupType, SubGroup subGroupType) => RedrawAsync(groupType, subGroupType).Forget();

    async Task RedrawAsync(Group groupType, SubGroup subGroupType)
    {
        var own = ++asked;
        var isFetched = LeaderboardDataHelper.IsWillUpdate(groupType);
        if (isFetched)
        {
            State = LeaderboardState.Loading;
            bufferObject.SwapBuffer();
        }
        var itemDatas = await LeaderboardDataHelper.GetLeaderboardData(groupType, subGroupType);
        // Players write in all the world's scripts.
        await Fonts.ReadAsync(itemDatas?.Select(data => data.Name) ?? []);
        if (own != asked || !IsAlive) return;
        var target = isFetched ? bufferObject.FrontBuffer : bufferObject.BackBuffer;
        target.Show(groupType, itemDatas ?? []);
        if (isFetched) target.Appear();
        else bufferObject.SwapBuffer();
        State = itemDatas == null ? LeaderboardState.Disconnected : LeaderboardState.Connected;
    }

    public override void Abandon()
    {
        asked++;
        State = LeaderboardState.None;
    }
}
