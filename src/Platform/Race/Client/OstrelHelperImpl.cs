using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using KestromPlatform.Thessil;
using Environment = KestromPlatform.KelvarConfig.Environment;

namespace KestromPlatform.Ostrel;

/// <summary>The races of the player in one environment: what is on offer, which are joined, and how they stand.
/// Without an account or an answer of the service there is nothing to tell: operations give none.</summary>
public sealed partial class OstrelHelperImpl
{
    static readonly TimeSpan RankingsLife = TimeSpan.FromSeconds(1), LeaderboardLife = TimeSpan.FromSeconds(30);

    readonly Dictionary<string, TimerCache<LeaderboardData>> leaderboardCaches = [];
    readonly TimerCache<RankingDocument[]> rankingsCache;
    readonly OstrelMyDataStorage myDataStorage;

    public OstrelHelperImpl(Environment environment)
    {
        myDataStorage = new OstrelMyDataStorage(environment);
        rankingsCache = new(RankingsLife, GetRankings);
        rankingsCache.OnUpdateCache += rankings => Array.ForEach(rankings, ranking => MyDataOf(ranking)?.UpdateWithRankingDocument(ranking));
        myDataStorage.Load();
        UpdateAll().Forget();
    }

    public OstrelState CurrentState { get; private set; }

    public OstrelMyData? GetMyData(IOstrelUser? user) => IsGiven(user) ? myDataStorage.GetMyData(user.Key) : null;

    public async Task<OstrelMyData?> GetMyDataAsync(IOstrelUser? user)
    {
        if (!IsGiven(user)) return null;
        await WaitForState();
        return GetMyData(user);
    }

    /// <summary>The race that the player is in, or may join.</summary>
    public async Task<RankingDocument?> GetTargetRanking(IOstrelUser? user)
    {
        if (!IsGiven(user)) return null;
        if (await WaitForState() == OstrelState.Ready) return SelectTargetRanking(user, await rankingsCache.GetDataAsync());
        Debugger.Verbose("------------ GetTargetRanking :: current state is not Ready");
        return null;
    }

    /// <summary>None for who has not joined.</summary>
    public async Task<LeaderboardData?> GetLeaderboardData(IOstrelUser? user)
    {
        if (!IsGiven(user) || await WaitForState() != OstrelState.Ready || GetLeaderboardCache(user) is not { } cache) return null;
        return await cache.GetDataAsync();
    }

    /// <summary>The next who looks sees how the race stands then.</summary>
    public void ReserveUpdateCache(IOstrelUser? user)
    {
        if (IsGiven(user)) leaderboardCaches.GetValueOrDefault(user.Key)?.ReserveUpdate();
    }

    /// <summary>Forgets the race. The next one can be joined.</summary>
    public void RemoveCache(IOstrelUser? user)
    {
        if (!IsGiven(user)) return;
        leaderboardCaches.Remove(user.Key);
        rankingsCache.ReserveUpdate();
        myDataStorage.Remove(user.Key);
        myDataStorage.Save();
    }

    public void RemoveAllCaches()
    {
        foreach (var user in OstrelHelper.OstrelUsers.Values) RemoveCache(user);
    }

    static RankingDocument? SelectTargetRanking(IOstrelUser user, RankingDocument[]? rankings) => rankings == null ? null : user.SelectRanking(rankings);

    static async Task<RankingDocument[]?> GetRankings() => Accepted(await AskAsync(Backend.GetRankings))?.rankings;

    TimerCache<LeaderboardData>? GetLeaderboardCache(IOstrelUser user) =>
        leaderboardCaches.GetValueOrDefault(user.Key) ?? (GetMyData(user) is { } myData ? CreateLeaderboardCache(user, myData) : null);

    /// <summary>Takes the place of a former one, whose race is another.</summary>
    TimerCache<LeaderboardData> CreateLeaderboardCache(IOstrelUser user, OstrelMyData myData)
    {
        var cache = leaderboardCaches[user.Key] = new(LeaderboardLife, () => GetMyGroupRankingData(user));
        cache.OnUpdateCache += myData.UpdateWithLeaderboardData;
        return cache;
    }

    OstrelMyData? MyDataOf(RankingDocument ranking) =>
        myDataStorage.GetKeyByRankingUniqueId(ranking.rankingUniqueId) is { } key ? myDataStorage.GetMyData(key) : null;

    async Task<OstrelState> WaitForState()
    {
        if (CurrentState == OstrelState.TryInitialize) await Frame.Until(() => CurrentState != OstrelState.TryInitialize);
        return CurrentState;
    }

    static bool IsGiven([NotNullWhen(true)] IOstrelUser? user, [CallerMemberName] string operation = "")
    {
        Debugger.Assert(user != null, $"Ostrel :: OstrelHelper :: {operation} : user is null !");
        return user != null;
    }

    /// <summary>Only for a player who is logged in.</summary>
    static async Task<T?> AskAsync<T>(Func<string?, Task<T?>> ask) where T : Reply =>
        await ThessilHelper.WaitReady() ? await ask(ThessilHelper.SessionKey) : null;

    /// <summary>A refusal is told in the log, and is no answer.</summary>
    static T? Accepted<T>(T? answer, [CallerMemberName] string operation = "") where T : Reply
    {
        if (answer?.IsFailure() != true) return answer;
        Debugger.Verbose($"[ostrel-base] {operation} fail : reason : {answer.reason}");
        return null;
    }
}
