using KestromPlatform.Lumeth.Template;
using KestromPlatform.Thessil;

namespace KestromPlatform.Lumeth;

/// <summary>The leaderboards: the player's own entry, and the ranked lists as they were fetched within the hour.</summary>
public static partial class LumethHelper
{
    /// <summary>Seconds of the game to wait for the first lists.</summary>
    const float Patience = 5;
    static readonly TimeSpan Hour = TimeSpan.FromHours(1);

    sealed class State
    {
        public TimerCache<PlayersListResponse>? playersListCache;
        public TimerCache<TeamsListResponse>? teamsListCache;
        public LumethPlayerItemDataCollection? localPlayerItemDatas, globalPlayerItemDatas;
        public LumethTeamItemDataCollection? localTeamItemDatas, globalTeamItemDatas;
        public IExternalFunctionsDelegate? exFunctionsDelegate;
        public bool IsReady;
        public int TeamCapacity;
    }

    static State My => Run.Get<State>();

    public static IExternalFunctionsDelegate? ExFunctions => My.exFunctionsDelegate;

    /// <summary>The player has cleared levels that the service has not heard of: before it knew the player, without a connection, or just before the
    /// game was killed.</summary>
    public static bool IsNeedMigration => (My.globalPlayerItemDatas?.MyItemData?.Score1 ?? 0) < (ExFunctions?.MyScore ?? 0);

    /// <summary>The first lists have come, or will not.</summary>
    public static bool IsReady { get => My.IsReady; set => My.IsReady = value; }
    /// <summary>How many members a team may have; 0 until the service has told.</summary>
    public static int TeamCapacity { get => My.TeamCapacity; set => My.TeamCapacity = value; }
    public static string Country => ExFunctions?.MyCountry ?? NativeInterface.GetCurrentLocaleID();
    public static bool IsWillUpdatePlayersCache => My.playersListCache?.IsWillUpdate ?? true;
    public static bool IsWillUpdateTeamsCache => My.teamsListCache?.IsWillUpdate ?? true;

    /// <summary>Called once, before any scene.</summary>
    public static void SetThessilCallback()
    {
        ThessilHelper.OnCompleteInit += (_, _) => OnCompleteInitThessil().Forget();
        ThessilHelper.OnCompleteSocialLogin += OnCompleteThessilSocialLogin;
    }

    public static void SetExternalFunctionsDelegate(IExternalFunctionsDelegate functionsDelegate) => My.exFunctionsDelegate = functionsDelegate;

    /// <summary>Each log-in begins with lists of its own: what a former one still waits for doesn't reach them.</summary>
    static async Task OnCompleteInitThessil()
    {
        var my = My;
        var players = my.playersListCache = new(Hour, RequestPlayersList);
        var (localPlayers, globalPlayers) = (my.localPlayerItemDatas, my.globalPlayerItemDatas) = (new(), new());
        players.OnUpdateCache += answer =>
        {
            localPlayers.Update(answer.local);
            globalPlayers.Update(answer.global);
        };
        var teams = my.teamsListCache = new(Hour, RequestTeamsList);
        var (localTeams, globalTeams) = (my.localTeamItemDatas, my.globalTeamItemDatas) = (new(), new());
        teams.OnUpdateCache += answer =>
        {
            localTeams.Update(answer.local);
            globalTeams.Update(answer.global);
        };
        await players.GetDataAsync();
        if (IsNeedMigration) LeaderboardDataHelper.UploadPlayerData(ExFunctions!.MyScore, ExFunctions.MyScore, metaData: null);
        await teams.GetDataAsync();
        my.IsReady = true;
    }

    /// <summary>Another player may be there now.</summary>
    static void OnCompleteThessilSocialLogin(LoginResult result, LoginBridge.TYPE bridgeType)
    {
        if (result == LoginResult.Success) ReserveUpdateAllCaches();
        else if (result == LoginResult.SuccessWithResolveDuplicateLogin) OnCompleteInitThessil().Forget();
    }

    public static Task<LumethPlayerItemDataCollection?> GetLocalPlayerItemDataCollection() => ReadAsync(My.playersListCache, My.localPlayerItemDatas);
    public static Task<LumethPlayerItemDataCollection?> GetGlobalPlayerItemDataCollection() => ReadAsync(My.playersListCache, My.globalPlayerItemDatas);
    public static Task<LumethTeamItemDataCollection?> GetLocalTeamItemDataCollection() => ReadAsync(My.teamsListCache, My.localTeamItemDatas);
    public static Task<LumethTeamItemDataCollection?> GetGlobalTeamItemDataCollection() => ReadAsync(My.teamsListCache, My.globalTeamItemDatas);

    /// <summary>None before the first lists have come. One that is too old is fetched anew; when that fails, it stays as it was.</summary>
    static async Task<TList?> ReadAsync<TAnswer, TList>(TimerCache<TAnswer>? cache, TList? list) where TAnswer : class where TList : class
    {
        if (!IsReady || cache == null) return null;
        await cache.UpdateCacheIfNeed();
        return list;
    }

    /// <summary>Fetched each time.</summary>
    public static async Task<LumethFriendItemDataCollection> GetFriendItemDataCollection() => new((await RequestPlayersFriends())?.friends);

    /// <summary>The next who looks sees fresh lists.</summary>
    public static void ReserveUpdateAllCaches() => WhenReady(my =>
    {
        my.playersListCache?.ReserveUpdate();
        my.teamsListCache?.ReserveUpdate();
    }).Forget();

    public static void UpdateCacheIfNeed() => ReserveUpdateAllCaches();

    public static void UpdateAllCaches() => WhenReady(my =>
    {
        my.playersListCache?.Update();
        my.teamsListCache?.Update();
    }).Forget();

    static async Task WhenReady(Action<State> action)
    {
        if (await WaitReady(Patience)) action(My);
    }

    public static async Task<bool> WaitReady(float timeoutSec) => IsReady || await Frame.Until(() => IsReady, timeoutSec);
}
