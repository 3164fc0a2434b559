using KestromPlatform.AnalyticsBase;
using KestromPlatform.Base;

namespace KestromModule.CommonLog;

/// <summary>Follows one play of a level and tells it in one event. A play that the player never came back to is told by the next one.</summary>
public sealed class ClearInfoLogger : IApplicationEventListener
{
    readonly ClearInfoData play = new();

    public ClearInfoLogger() => SendSavedLog();

    public int callbackOrder => 0;

    static DateTimeOffset Now => new(DateTime.SpecifyKind(Clock.Now, DateTimeKind.Unspecified), Clock.Zone.GetUtcOffset(Clock.UtcNow));

    public void StartProcessWith(int previousStar, bool isFirstTry, int givenMove, ClearMissionInfo[]? missions)
    {
        TobrinStage.Session = Guid.NewGuid().ToString();
        play.OnStart = new ClearInfoDataOnStart
        {
            previousStar = previousStar, IsLastLv = isFirstTry, givenMove = givenMove, startMissionInfo = missions, playStart = Now,
        };
        ApplicationEventHelper.AddListener(this);
    }

    public void FinishProcessWith(WinInfo winInfo, int currentStar, int leftMove, ClearMissionInfo[]? missions, int endScore)
    {
        SetFinish(winInfo, currentStar, leftMove, missions, endScore);
        SendLog(play);
        TobrinStage.Session = null;
        ApplicationEventHelper.RemoveListener(this);
    }

    /// <summary>How the play stands when the player leaves it, perhaps for good.</summary>
    public void PauseProcessWith(int currentStar, int leftMove, ClearMissionInfo[]? missions, int endScore)
    {
        SetFinish(leftMove > 0 ? WinInfo.CANCEL : WinInfo.FAIL, currentStar, leftMove, missions, endScore);
        Save();
    }

    public void SetFailReason(string reason) => play.Main.failReason = reason;
    public void SetDynamicDifficulty(string difficulty) => play.Main.dynamicDifficulty = difficulty;
    public void SetAssetBundleVersion(string version) => play.Main.assetBundleVersion = version;
    public void SetCustom(string custom) => play.Main.customData = custom;
    public void SetNarrowness(float narrowness) => play.Main.narrowness = LogText.Text(narrowness);
    public void AddUsedItem(string id) => play.Main.usedItems.Add(id);
    public void AddInventoryItem(string id) => play.Main.inventoryItems.Add(id);
    public void OnEarnMoveCount(int count) => play.Main.earnMoveCount += count;
    public void OnContinue() => play.Main.continueCount++;

    public void SendNarrowness(WinInfo winInfo, float narrowness)
    {
        SetNarrowness(narrowness);
        AnalyticsHelper.LogEvent("Clearinfo_Narrowness", (int)winInfo, play.Main.continueCount, play.StageName, play.Main.narrowness);
    }

    public void OnFocusChanged(bool focused) { }
    public void OnQuitting() { }

    public void OnPauseChanged(bool paused)
    {
        if (!paused)
        {
            ClearInfoDataSerializer.RemoveSavedLog();
            return;
        }
        play.OnFinish ??= new ClearInfoDataOnFinish { winInfo = WinInfo.CANCEL, playEnd = Now };
        Save();
    }

    void SetFinish(WinInfo winInfo, int currentStar, int leftMove, ClearMissionInfo[]? missions, int endScore) => play.OnFinish = new ClearInfoDataOnFinish
    {
        winInfo = winInfo, currentStar = currentStar, leftMove = leftMove, finishMissionInfos = missions, endScore = endScore, playEnd = Now,
    };

    /// <summary>The next start will know another stage.</summary>
    void Save()
    {
        play.Main.stageName = play.StageName;
        ClearInfoDataSerializer.SaveLog(play);
    }

    static void SendSavedLog()
    {
        if (ClearInfoDataSerializer.LoadSavedLog() is not { } left) return;
        SendLog(left);
        ClearInfoDataSerializer.RemoveSavedLog();
    }

    /// <summary>Lists that are too long for it follow in pieces.</summary>
    static void SendLog(ClearInfoData play)
    {
        var (used, inventory) = (play.UsedItems, play.InventoryItems);
        var isLong = Math.Max(used.Length, inventory.Length) > ClearInfoData.LogMaxLength;
        AnalyticsHelper.LogEvent("Clearinfo", isLong ? play.ToValues("next", "next") : play.ToValues(used, inventory));
        if (!isLong) return;
        SendPieces("Clearinfo_usedItems", used);
        SendPieces("Clearinfo_inventoryItems", inventory);

        void SendPieces(string eventName, string text) =>
            AnalyticsHelper.LogEvent(eventName, [play.StageName, .. text.Chunk(ClearInfoData.LogMaxLength).Select(piece => new string(piece))]);
    }
}
