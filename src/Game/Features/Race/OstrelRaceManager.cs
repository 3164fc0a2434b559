using KestromPlatform.Ostrel;
using KestromPlatform.OstrelRace.Template;
using Record;
using Tessaro;
using ToastMessageSystem;

namespace Fennoway.Game;

/// <summary>The race against other players, as the game sees it: what is open to the player, how they stand, and what they have won.</summary>
public sealed partial class OstrelRaceManager : Singleton<OstrelRaceManager>
{
    public const int MaxLaneCount = 5;
    /// <summary>So many levels have to be cleared first.</summary>
    public const int UnlockLevelNumber = 15;

    readonly List<IEventView> views = [];

    /// <summary>Somebody holds fresh data of the race.</summary>
    public event Action<OstrelRaceData>? OnRedraw;

    /// <summary>Points since the race's button has last shown some.</summary>
    public int CurrentProgressInGame { get; private set; }
    /// <summary>The place that was seen before the latest change.</summary>
    public int PrevRank { get; set; }

    public static bool IsAvailableLevel => PlayerInfo.HighestOpenedLevelIndex >= UnlockLevelNumber;
    public static bool IsAvailable => IsAvailableLevel && Device.Info.Reach != Reach.None;

    /// <summary>Near the end of the game there are too few left to win a race that begins now.</summary>
    public static bool HasLevelsForRace =>
        LevelLoader.LevelSettings is not { } levels || levels.maxLevel - PlayerInfo.HighestOpenedLevelIndex >= OstrelRaceHelper.MaxScore;

    /// <summary>One is on offer that they could win.</summary>
    public static bool CanJoin(OstrelRaceData? race) => HasLevelsForRace && OstrelRaceDataHelper.IsJoinAble(race?.RankingDocument);

    /// <summary>What the last look at the race has found.</summary>
    public OstrelRaceData? Data => OstrelRaceHelper.LatestData;
    public LeaderBoardState State => OstrelRaceDataHelper.GetLeaderBoardState(Data?.LeaderboardData);
    public OstrelRaceItemData? MyItemData => OstrelRaceDataHelper.GetMyItemData(Data?.LeaderboardData);

    /// <summary>Who has never seen a race can join one now.</summary>
    public async Task<bool> NeedShowTutorial()
    {
        if (HaveEverSeenTutorialPopup || !IsAvailable) return false;
        var race = await OstrelRaceHelper.GetOstrelRaceDataAsync(isForceUpdate: false);
        return OstrelRaceDataHelper.GetLeaderBoardState(race.LeaderboardData) == LeaderBoardState.NotJoined && CanJoin(race);
    }

    public async Task Initialize()
    {
        await OstrelRaceHelper.GetOstrelRaceDataAsync(isForceUpdate: true);
        if (MyItemData is { } mine) PrevRank = mine.Rank;
    }

    /// <summary>Where: what led the player to it. When they can't join, they are told.</summary>
    public async Task<bool> JoinAsync(string where, CancellationToken cancel)
    {
        var result = await OstrelRaceHelper.JoinAsync(cancel);
        cancel.ThrowIfCancellationRequested();
        if (result is not (JoinResultType.Success or JoinResultType.AlreadyJoined))
        {
            Debugger.Warning($"OstrelRaceManager :: JoinAsync : {result}");
            ToastMessage.Show(LocalizationHelper.GetString("You need an internet connection\nto join the race! "));
            return false;
        }
        using (new ScreenMultiLock()) await OstrelRaceHelper.GetOstrelRaceDataAsync(isForceUpdate: true, cancel);
        JoinedLog(where);
        return true;
    }

    /// <summary>A level was cleared: one point.</summary>
    public async Task Submit()
    {
        if (!IsAvailableLevel || await OstrelRaceHelper.SubmitAsync() == null) return;
        CurrentProgressInGame += OstrelRaceHelper.User!.SubmitScoreDelta;
        CurrentSeasonClearLevelCount++;
    }

    public void ResetProgressInLevel() => CurrentProgressInGame = 0;

    public void AddView(IEventView view) => views.Add(view);
    public void RemoveView(IEventView view) => views.Remove(view);

    /// <summary>A view may come or go meanwhile.</summary>
    public void SendRedraw()
    {
        foreach (var view in views.ToArray()) view.Redraw();
    }

    public void TakeSeason(OstrelRaceData data)
    {
        if (data.RankingDocument is { } season) CurrentSeasonNumber = season.seasonNumber;
    }

    public void Redraw(OstrelRaceData data) => OnRedraw?.Invoke(data);

    /// <summary>What the service says a moment after the time has run out: it knows who has won.</summary>
    public static async Task<OstrelRaceData> GetOutcomeAsync(CancellationToken cancel)
    {
        await Frame.Delay(1500, cancel);
        return await OstrelRaceHelper.GetOstrelRaceDataAsync(isForceUpdate: true, cancel);
    }

    /// <summary>Leaves a race that is over, here and at the service. Says whether the service has heard it.</summary>
    public async Task<bool> ConfirmRace()
    {
        FinishedLog();
        if (MyItemData is { } mine) FinishedRank = mine.Rank;
        var isConfirmed = await OstrelRaceHelper.ConfirmAsync();
        ResetRace();
        SendRedraw();
        Redraw(await OstrelRaceHelper.GetOstrelRaceDataAsync(isForceUpdate: true));
        return isConfirmed;
    }

    public void ResetRace()
    {
        (PrevRank, CurrentProgressInGame) = (0, 0);
        for (var lane = 0; lane < MaxLaneCount; lane++)
        {
            SetLastShownScore(lane, 0);
            SetLastShownRank(lane, 0);
        }
        CurrentSeasonRestartCount++;
    }
}
