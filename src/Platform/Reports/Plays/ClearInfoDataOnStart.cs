namespace KestromModule.CommonLog;

/// What a play begins with. It is stored under these names.
sealed class ClearInfoDataOnStart
{
    public int previousStar;
    /// The level is tried for the first time.
    public bool IsLastLv;
    public int givenMove;
    public ClearMissionInfo[]? startMissionInfo;
    public DateTimeOffset playStart;
}
