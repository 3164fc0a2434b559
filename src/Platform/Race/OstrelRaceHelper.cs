using KestromPlatform.KelvarConfig;
using KestromPlatform.Ostrel;
using KestromPlatform.Store;

namespace KestromPlatform.OstrelRace.Template;

/// <summary>The one race that the game runs. Where the service doesn't answer, there is nothing to tell: none, or false.</summary>
public static class OstrelRaceHelper
{
    public const string RaceKeyString = "velkrit-race";
    const string CachedRankingKeyString = "OstrelRaceHelper_CachedRanking_" + RaceKeyString;

    sealed class State
    {
        public IOstrelUser? user;
        public int MaxScore = 10;
        public RankingDocument? cachedRankingDocument;
        public LeaderboardData? CachedLeaderboardData;
        public OstrelRaceData? LatestData;
        public Action<OstrelRaceData>? OstrelRaceDataCalled;
        /// <summary>Joins, submits and confirmations that the service has not answered yet.</summary>
        public int Changes;
    }

    static State My => Run.Get<State>();

    /// <summary>Told each time somebody has looked at the race.</summary>
    public static event Action<OstrelRaceData> OnOstrelRaceDataCalled
    {
        add => My.OstrelRaceDataCalled += value;
        remove => My.OstrelRaceDataCalled -= value;
    }

    public static IOstrelUser? User => My.user ??= OstrelHelper.GetOstrelUser(RaceKeyString);
    /// <summary>What the last look has found. The game's race manager shows it.</summary>
    public static OstrelRaceData? LatestData => My.LatestData;
    /// <summary>How many levels the winner clears.</summary>
    public static int MaxScore => My.MaxScore;
    public static LeaderboardData? CachedLeaderboardData { get => My.CachedLeaderboardData; set => My.CachedLeaderboardData = value; }
    /// <summary>How the race stands is asked after the answers to these, so that it shows what they have changed.</summary>
    public static bool WaitForGetLeaderboardData => My.Changes > 0;

    /// <summary>The last race on offer, known also without a network. It is never forgotten.</summary>
    public static RankingDocument? CachedRankingDocument
    {
        get => My.cachedRankingDocument ??= SettingsStore.Read(CachedRankingKeyString, JsonConverter.Deserialize<RankingDocument>);
        set
        {
            if (value == null)
            {
                Debugger.Warning("OstrelRaceHelper :: CachedRankingDocument : Set : Ignored, value is null!");
                return;
            }
            (My.MaxScore, My.cachedRankingDocument) = (OstrelRaceDataHelper.GetMaxScore(value), value);
            SettingsStore.SetString(CachedRankingKeyString, JsonConverter.Serialize(value));
            SettingsStore.Save();
        }
    }

    /// <summary>Looks at the race and tells all who listen. Cancelled, it ends with a cancellation, and nothing is told or changed.</summary>
    public static async Task<OstrelRaceData> GetOstrelRaceDataAsync(bool isForceUpdate, CancellationToken cancel = default)
    {
        var ranking = GetRankingDocumentAsync(cancel);
        var leaderboard = await GetLeaderboardDataAsync(isForceUpdate, cancel);
        var isFinished = OstrelRaceDataHelper.GetLeaderBoardState(leaderboard) == LeaderBoardState.Finished;
        var data = new OstrelRaceData(await ranking, leaderboard, isFinished ? await ReceiveRewardAsync(cancel) : null);
        cancel.ThrowIfCancellationRequested();
        My.LatestData = data;
        My.OstrelRaceDataCalled?.Invoke(data);
        return data;
    }

    public static async Task<RankingDocument?> GetRankingDocumentAsync(CancellationToken cancel = default)
    {
        var ranking = await WithCancellation(client => client.GetTargetRanking(User), cancel);
        if (ranking != null) CachedRankingDocument = ranking;
        return ranking;
    }

    public static async Task<LeaderboardData?> GetLeaderboardDataAsync(bool forceUpdate, CancellationToken cancel = default)
    {
        if (WaitForGetLeaderboardData) await Frame.Until(() => !WaitForGetLeaderboardData, cancel);
        if (forceUpdate) OstrelHelper.Instance.ReserveUpdateCache(User);
        var leaderboard = await WithCancellation(client => client.GetLeaderboardData(User), cancel);
        if (leaderboard != null) CachedLeaderboardData = leaderboard;
        return leaderboard;
    }

    public static Task<JoinResultType> JoinAsync(CancellationToken cancel = default) =>
        WithCancellation(client => Changing(client.Join(User)), cancel, JoinResultType.FailUnknownResultCase);

    /// <summary>One more level is cleared.</summary>
    public static Task<LeaderboardData?> SubmitAsync(CancellationToken cancel = default) =>
        WithCancellation(client => Changing(client.Submit(User)), cancel);

    /// <summary>The player has seen how the race ended: it is forgotten, and the next can be joined.</summary>
    public static async Task<bool> ConfirmAsync(CancellationToken cancel = default)
    {
        var isConfirmed = await WithCancellation(client => Changing(client.Confirm(User)), cancel);
        if (isConfirmed)
        {
            RemoveCache();
            GetOstrelRaceDataAsync(isForceUpdate: false, cancel).Forget();
        }
        else Debugger.Warning("OstrelRaceHelper :: ConfirmAsync : fail");
        return isConfirmed;
    }

    public static Task<ReceiveRewardResult?> ReceiveRewardAsync(CancellationToken cancel = default) =>
        WithCancellation(client => client.ReceiveReward(User), cancel);

    public static Task<Dictionary<string, Dictionary<string, int>>?> GetRewardsInfoAsync(CancellationToken cancel = default) =>
        WithCancellation(client => client.GetRewardsInfo(User), cancel);

    public static Task<OstrelMyData?> GetMyDataAsync(CancellationToken cancel = default) => WithCancellation(client => client.GetMyDataAsync(User), cancel);
    public static OstrelMyData? GetMyData() => OstrelHelper.Instance.GetMyData(User);
    /// <summary>Sends the score again as it stands.</summary>
    public static Task SubmitWithoutIncreaseScore() => Changing(OstrelHelper.Instance.SubmitWithoutIncreaseScore(User, ignoreOstrelState: true));

    public static void RemoveCache()
    {
        OstrelHelper.Instance.RemoveCache(User);
        CachedLeaderboardData = null;
    }

    /// <summary>Puts what the race has brought into the player's wallet. Coins are paid elsewhere.</summary>
    public static bool GainRewardItem(Dictionary<string, int>? rewardDict)
    {
        if (!OstrelRaceDataHelper.HasReward(rewardDict)) return false;
        foreach (var (rewardId, count) in rewardDict)
        {
            var inventoryItemId = rewardId switch { "book" => "spell_book", "bomb" or "heart" or "rocket" => rewardId, _ => "" };
            if (Wallet.Get(inventoryItemId) != null) Wallet.Gain(inventoryItemId, count);
            else Debugger.Error($"OstrelRaceHelper :: GainRewardItem : inventoryItemId:{inventoryItemId} not in wallet");
        }
        Wallet.Save();
        return true;
    }

    /// <summary>Goes on when who waits gives up: the service has heard of it.</summary>
    static async Task<T> Changing<T>(Task<T> change)
    {
        var my = My;
        my.Changes++;
        try
        {
            return await change;
        }
        finally
        {
            my.Changes--;
        }
    }

    /// <summary>Whoever asks the client gets an answer, and never a failure.</summary>
    static async Task<T> WithCancellation<T>(Func<OstrelHelperImpl, Task<T>> operation, CancellationToken cancel, T otherwise = default!)
    {
        var running = operation(OstrelHelper.Instance);
        try
        {
            return await running.WaitAsync(cancel);
        }
        catch (OperationCanceledException)
        {
            running.Forget();
            return otherwise;
        }
        catch (Exception e)
        {
            Debugger.Error("OstrelRaceHelper :: WithCancellation : Exception occured, message:" + e.Message);
            return otherwise;
        }
    }
}
