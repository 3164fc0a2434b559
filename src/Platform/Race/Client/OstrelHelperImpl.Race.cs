namespace KestromPlatform.Ostrel;

// What the player does in a race, from joining to the end.
public sealed partial class OstrelHelperImpl
{
    public async Task<JoinResultType> Join(IOstrelUser? user)
    {
        if (!IsGiven(user)) return JoinResultType.FailInvalidInput;
        if (await WaitForState() != OstrelState.Ready) return JoinResultType.FailInitialize;
        if (await rankingsCache.GetDataAsync() is not { } rankings) return JoinResultType.FailGetRankingsIsNull;
        if (SelectTargetRanking(user, rankings) is not { } target) return JoinResultType.FailCouldNotFindTargetRanking;
        if (await Register(user, target) is not { } answer) return JoinResultType.FailRegisterIsNull;
        var joined = new JoinResult(answer, TransformLeaderboardData(user, answer));
        if (joined.leaderboardData != null) Begin(user, target, joined.leaderboardData);
        return joined.result;
    }

    static Task<RegisterResult?> Register(IOstrelUser user, RankingDocument target) => AskAsync(key =>
        Backend.Register(key, new(OstrelHelper.DeviceId, target.rankingId, FormattableString.Invariant($"{user.GetTier(target)}"), user.Name)));

    void Begin(IOstrelUser user, RankingDocument target, LeaderboardData standings)
    {
        var myData = OstrelMyData.Create(target);
        CreateLeaderboardCache(user, myData).ForceUpdate(standings);
        myDataStorage.Add(user.Key, myData);
        myDataStorage.Save();
    }

    /// <summary>Points that the service turns out not to know are told at once: later the race may be over.</summary>
    async Task<LeaderboardData?> GetMyGroupRankingData(IOstrelUser user)
    {
        if (await GetTargetRanking(user) is not { } target) return null;
        var answer = Accepted(await AskAsync(key => Backend.GetMyGroup(key, new(OstrelHelper.DeviceId, target.rankingId))));
        var standings = TransformLeaderboardData(user, answer);
        return standings is { isOver: false } && GetMyData(user) is { } myData && myData.IsAheadOf(standings)
            ? await SendScore(user, myData, target) ?? standings : standings;
    }

    /// <summary>A level is cleared. How the race stands then, or none when the service has not heard of it.</summary>
    public async Task<LeaderboardData?> Submit(IOstrelUser? user)
    {
        if (await SubmitInternal(user) is not { } standings) return null;
        if (GetMyData(user) is { } myData) myData.lastSubmittedScore = myData.score;
        myDataStorage.Save();
        return standings;
    }

    /// <summary>The point is kept before anything can fail; the next submit that arrives brings all of them.</summary>
    public async Task<LeaderboardData?> SubmitInternal(IOstrelUser? user)
    {
        if (!IsGiven(user, nameof(Submit)) || GetMyData(user) is not { } myData) return null;
        if (myData.score - myData.lastSubmittedScore < user.AllowedLocalServerScoreDiffWithBackup) myData.AppendScore(user.SubmitScoreDelta);
        myDataStorage.Save();
        return await SendScore(user, myData, await GetTargetRanking(user));
    }

    /// <summary>Sends the score again as it stands; ignoreOstrelState does so while the client still starts.</summary>
    public async Task<LeaderboardData?> SubmitWithoutIncreaseScore(IOstrelUser? user, bool ignoreOstrelState)
    {
        if (!IsGiven(user, nameof(Submit)) || GetMyData(user) is not { } myData) return null;
        var target = ignoreOstrelState ? SelectTargetRanking(user, await rankingsCache.GetDataAsync()) : await GetTargetRanking(user);
        return await SendScore(user, myData, target);
    }

    async Task<LeaderboardData?> SendScore(IOstrelUser user, OstrelMyData myData, RankingDocument? target)
    {
        if (target == null) return null;
        var answer = await AskAsync(key => Backend.Submit(key, new(OstrelHelper.DeviceId, target.rankingId, user.Name, myData.score)));
        if (TransformLeaderboardData(user, Accepted(answer, nameof(Submit))) is not { } standings) return null;
        GetLeaderboardCache(user)?.ForceUpdate(standings);
        return standings;
    }

    /// <summary>By place, beginning with "1".</summary>
    public async Task<Dictionary<string, Dictionary<string, int>>?> GetRewardsInfo(IOstrelUser? user) => (await GetTargetRanking(user))?.rewardInfo;

    /// <summary>What the race has brought. The service tells it until the race is confirmed.</summary>
    public async Task<ReceiveRewardResult?> ReceiveReward(IOstrelUser? user)
    {
        if (await GetTargetRanking(user) is not { } target) return null;
        var answer = await AskAsync(key => Backend.ReceiveReward(key, new(OstrelHelper.DeviceId, target.rankingId)));
        return answer == null ? null : new ReceiveRewardResult(answer);
    }

    /// <summary>The player has seen the end. The race is forgotten with RemoveCache.</summary>
    public async Task<bool> Confirm(IOstrelUser? user)
    {
        if (await GetTargetRanking(user) is not { } target) return false;
        return (await AskAsync(key => Backend.Confirm(key, new(OstrelHelper.DeviceId, target.rankingId))))?.result == "success";
    }

    static LeaderboardData? TransformLeaderboardData(IOstrelUser user, GroupReply? answer) =>
        answer == null ? null : TransformLeaderboardData(user, answer.group, answer.Racers, answer.remainingTime, answer.isOver);

    /// <summary>The order of the racers is that of their ranks, whatever their scores.</summary>
    public static LeaderboardData? TransformLeaderboardData(
        IOstrelUser? user, GroupDocument? groupDocument, OrderedDictionary<string, LeaderboardValue?>? data, int remainingTime, bool isOver)
    {
        if (data == null || !IsGiven(user)) return null;
        Debugger.Verbose($"OstrelHelper :: TransformLeaderboardData .. {user.Key} .. remainingTime : {remainingTime}");
        var standings = new LeaderboardData
        {
            isOver = isOver,
            itemDatas = [.. data.Select((racer, i) => user.CreateOstrelItemData(racer.Key.Split('|')[0], racer.Value, i + 1))],
            groupId = groupDocument?._id,
            tier = groupDocument?.tier ?? 0,
            groupCreatedAt = groupDocument?.createdAt ?? default,
        };
        standings.SetEndTime(remainingTime);
        return standings;
    }
}
