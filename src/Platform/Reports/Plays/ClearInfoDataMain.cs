namespace KestromModule.CommonLog;

/// <summary>What gathers while a level is played. It is stored under these names.</summary>
sealed class ClearInfoDataMain
{
    public int earnMoveCount, continueCount;
    public string? assetBundleVersion, dynamicDifficulty;
    /// <summary>None while the play may still go on.</summary>
    public string? stageName;
    public string? narrowness;
    public List<string> usedItems = [];
    public HashSet<string> inventoryItems = [];
    public string? failReason;
    public string customData = "";
}
