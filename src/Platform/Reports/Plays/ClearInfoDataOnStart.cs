namespace KestromModule.CommonLog;

/// <summary>What a play begins with. It is stored under these names.</summary>
sealed class ClearInfoDataOnStart
{
    public int previousStar;
    /// <summary>The level is tried for the first time.</summary>
    public bool IsLastLv;
    public int givenMove;
    public ClearMissionInfo[]? startMissionInfo;
    public DateTimeOffset playStart;
}
