using KestromModule.CommonLog;
using KestromPlatform.AnalyticsBase;
using Pages;
using Record;
using Tessaro;

/// <summary>What the game reports of plays, offers and things that the player gains or spends.</summary>
public static class LogHelper
{
    sealed class State
    {
        public LoadingTimeLogger? loadingTimeLogger;
        /// <summary>None while nothing is played.</summary>
        public ClearInfoLogger? clearInfoLogger;
        /// <summary>By the place of the offer.</summary>
        public readonly Dictionary<string, (ChanceInfoLogger Logger, How How)> ChanceInfoLoggers = [];
    }

    static State My => Run.Get<State>();

    /// <summary>What the editor tries out is no play.</summary>
    public static void OnStartGame(PlayPageParam param, Controller controller)
    {
        if (!AnalyticsHelper.IsCollecting || param.fromEdit) return;
        My.loadingTimeLogger ??= new LoadingTimeLogger();
        My.clearInfoLogger = new ClearInfoLogger();
        var stage = GetStageName(param);
        AnalyticsHelper.StartStageEvent(stage, int.MaxValue);
        TobrinStage.SetStageName(stage);
        My.clearInfoLogger.StartProcessWith(-1, PlayerInfo.IsFirstAttempt(param.levelIndex), controller.GetRemainMove(), missions: null);
    }

    public static void OnContinueGame(int addedMoves)
    {
        My.clearInfoLogger?.OnEarnMoveCount(addedMoves);
        My.clearInfoLogger?.OnContinue();
    }

    public static void OnPauseGame(GameEndResult result)
    {
        My.clearInfoLogger?.SetFailReason($"{result.endReason}");
        My.clearInfoLogger?.PauseProcessWith(-1, result.remainMove, missions: null, endScore: -1);
    }

    public static void OnEndGame(GameEndResult result)
    {
        if (My.clearInfoLogger is not { } play) return;
        My.clearInfoLogger = null;
        var isWon = result.endReason == GameEndReason.WIN;
        if (!isWon) play.SetFailReason("slot");
        AnalyticsHelper.EndStageEvent(isWon, -1, 0, int.MaxValue);
        play.FinishProcessWith(ToWinInfo(result.endReason), -1, result.remainMove, missions: null, endScore: -1);
    }

    public static WinInfo ToWinInfo(GameEndReason reason) => reason switch
    {
        GameEndReason.WIN => WinInfo.WIN,
        GameEndReason.MOVE => WinInfo.FAIL,
        GameEndReason.CANCEL => WinInfo.CANCEL,
        _ => throw new NotImplementedException($"reason: {reason}"),
    };

    public static void SendUseCoinLog(string where, int count) => TobrinLogger.InventoryLog(TobrinStatus.USE, where, Item.Coin.ToId(), count);

    public static void SendGainLog(RewardInfo reward, TobrinStatus status, string where) =>
        TobrinLogger.InventoryLog(status, where, reward.itemId, reward.count);

    /// <summary>All in one transaction. Time counts in half hours.</summary>
    public static void SendGainLog(IEnumerable<RewardInfo> rewards, TobrinStatus status, string where)
    {
        var transaction = new TobrinTransactionLogger();
        foreach (var reward in rewards)
            transaction.SendInventoryLog(status, where, reward.itemId, reward.type == RewardType.COUNT ? reward.count : reward.count / 30);
    }

    /// <summary>The place shows its offer, again or for the first time.</summary>
    public static void CreateChanceLoggerIfNotExist(string zone, How how)
    {
        if (My.ChanceInfoLoggers.TryGetValue(zone, out var offer)) offer.Logger.ShowAgain();
        else Open(zone, how, isRepeat: false);
    }

    public static void ChanceClassification(string zone, Classification classification, string action)
    {
        if (My.ChanceInfoLoggers.TryGetValue(zone, out var offer)) offer.Logger.ChanceClassfication(classification, action);
        else Debugger.Error("ChanceProcess is null!!: " + zone);
    }

    /// <summary>The place may make the same offer again.</summary>
    public static void EndChanceProcessIfExist(string zone, string chanceResult)
    {
        if (!My.ChanceInfoLoggers.TryGetValue(zone, out var offer)) return;
        offer.Logger.EndProcessWith(chanceResult);
        Open(zone, offer.How, isRepeat: true);
    }

    public static void RemoveChanceProcessIfExist(string zone)
    {
        if (My.ChanceInfoLoggers.Remove(zone, out var offer)) offer.Logger.EndProcessWith("");
    }

    public static void SendCustomLog(string eventName, params object?[] values) => AnalyticsHelper.LogEvent(eventName, values);

    /// <summary>The social network hears of it, too.</summary>
    public static void SendLog(string eventName)
    {
        AnalyticsHelper.LogEvent(eventName);
        if (Facebook.IsInitialized) Facebook.LogAppEvent(eventName);
    }

    static void Open(string zone, How how, bool isRepeat)
    {
        My.ChanceInfoLoggers[zone] = (new ChanceInfoLogger(zone, how, isRepeat), how);
        Debugger.Debug($"Chance Logger Created: {zone}, logger count: {My.ChanceInfoLoggers.Count}");
    }

    /// <summary>Counted over all levels and their phases, from 1.</summary>
    static string GetStageName(PlayPageParam param) =>
        $"000_NORMAL/000_NORMAL/{LevelLoader.GetLevelIndex(param.levelIndex, LevelLoader.CurrentPhaseIndex) + 1}@qomavex";
}
