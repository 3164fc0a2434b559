namespace KestromModule.CommonLog;

/// <summary>How a play ended, or would have ended if the player had not come back. It is stored under these names.</summary>
sealed class ClearInfoDataOnFinish
{
    public WinInfo winInfo;
    public int currentStar, leftMove;
    public ClearMissionInfo[]? finishMissionInfos;
    public int endScore;
    public DateTimeOffset playEnd;
}
