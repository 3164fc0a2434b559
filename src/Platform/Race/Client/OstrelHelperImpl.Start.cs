/*
 * Brings the client in step with the service after a log-in. InitForSocial starts UpdateAll
 * without waiting; it reports the device id, fetches the player's races and groups, merges them
 * into myDataStorage and the leaderboard caches, sends outstanding scores and saves. Meanwhile the
 * state is TryInitialize, and it ends as Ready or FailInitialize.
 */
namespace KestromPlatform.Ostrel;

// How the client learns, with each log-in, which races the player is in.
public sealed partial class OstrelHelperImpl
{
    /// <summary>
    /// Numbers the log-ins so that an overtaken run can tell. If run 1 still waits when run 2
    /// starts, logins is 2, and run 1 neither takes over its answer nor sets the state.
    /// </summary>
    int logins;

    internal void InitForSocial() => UpdateAll().Forget();

    /// <summary>Ends in another state whatever happens: everybody waits for it.</summary>
    async Task UpdateAll()
    {
        var login = ++logins;
        leaderboardCaches.Clear();
        CurrentState = OstrelState.TryInitialize;
        // Stands if SynchronizeAsync throws, so the finally block still ends the wait, and
        // StartAgainIfFailed can try again.
        var reached = OstrelState.FailInitialize;
        try
        {
            reached = await SynchronizeAsync(() => login == logins);
        }
        finally
        {
            if (login == logins) CurrentState = reached;
        }
    }

    /// <summary>What comes after another log-in is not meant for this player.</summary>
    async Task<OstrelState> SynchronizeAsync(Func<bool> isCurrent)
    {
        if ((await UpdateDeviceId())?.result != "success")
        {
            Debugger.Verbose("OstrelHelper :: UpdateAll : update device id fail");
            return OstrelState.FailInitialize;
        }
        var answer = await GetRankingDocuments();
        Debugger.Assert(answer != null, "OstrelHelper :: UpdateAll : GetRankingDocuments fail");
        if (answer == null || !isCurrent()) return OstrelState.FailInitialize;
        // A player the service doesn't know has no races to take over, so the client is ready; any
        // other refusal fails the start.
        if (answer.IsFailure()) return answer.reason == "user not found" ? OstrelState.Ready : OstrelState.FailInitialize;
        TakeOver(answer);
        await SyncLocalScoreIfNeed();
        if (isCurrent()) myDataStorage.Save();
        return OstrelState.Ready;
    }

    public static Task<UpdateDeviceIdResponse?> UpdateDeviceId() => AskAsync(key => Backend.UpdateDeviceId(key, new(OstrelHelper.DeviceId)));

    public static Task<GetRankingDocumentsResult?> GetRankingDocuments() =>
        AskAsync(key => Backend.GetRankingDocuments(key, new(OstrelHelper.DeviceId)));

    void TakeOver(GetRankingDocumentsResult answer)
    {
        myDataStorage.TrimWithGetRankingDocumentsResponse(answer);
        var rankings = answer.rankings ?? [];
        // Races come before groups: a group finds its key through the records that this loop
        // updates or restores.
        foreach (var ranking in rankings)
        {
            if (MyDataOf(ranking) is { } known) known.UpdateWithRankingDocument(ranking);
            else RestoreMyData(ranking);
        }
        foreach (var group in answer.groups ?? []) TakeOver(group, rankings, answer.serverTime);
    }

    void TakeOver(GroupDocument group, RankingDocument[] rankings, DateTime serverTime)
    {
        if (myDataStorage.GetKeyByRankingUniqueId(group.rankingUniqueId) is not { } key || OstrelHelper.GetOstrelUser(key) is not { } user
            || SelectTargetRanking(user, rankings) is not { } ranking) return;
        // Measured against the service's clock, so a wrong device clock doesn't matter: an end at
        // 12:00:00 and a serverTime of 11:58:30 give 90. It is negative once the end has passed.
        var remainingTime = (int)(ranking.endTime - serverTime).TotalSeconds;
        GetLeaderboardCache(user)?.ForceUpdate(TransformLeaderboardData(user, group, group.leaderboard, remainingTime, group.isOver));
    }

    /// <summary>The device does not know the race, for instance because it was joined on another one.</summary>
    void RestoreMyData(RankingDocument targetRanking)
    {
        if (FindOstrelUserWithRankingDocument(targetRanking) is { } user) myDataStorage.Add(user.Key, OstrelMyData.Create(targetRanking));
        else Debugger.Error("OstrelHelper :: RestoreMyData fail. could not found target OstrelUser. rankingUniqueId : " + targetRanking.rankingUniqueId);
    }

    /// <summary>
    /// If several kinds claim a race, the one registered first gets it.
    /// </summary>
    static IOstrelUser? FindOstrelUserWithRankingDocument(RankingDocument targetRanking) =>
        OstrelHelper.OstrelUsers.Values.FirstOrDefault(user => user.IsTarget(targetRanking));

    /// <summary>Tells the service the points that it has not heard of.</summary>
    Task SyncLocalScoreIfNeed()
    {
        var submits = new List<Task>();
        foreach (var user in OstrelHelper.OstrelUsers.Values)
        {
            if (GetMyData(user) is not { isNeedSubmit: true } myData) continue;
            // The state is still TryInitialize here, so the race is picked straight from
            // rankingsCache instead of through GetTargetRanking.
            submits.Add(SubmitWithoutIncreaseScore(user, ignoreOstrelState: true));
            myData.isNeedSubmit = false;
        }
        return Task.WhenAll(submits);
    }
}
