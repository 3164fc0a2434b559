namespace KestromPlatform.Ostrel;

/// <summary>The races that the player has joined.</summary>
public sealed class OstrelMyDataSet
{
    /// <summary>Whose race each ranking is.</summary>
    public Dictionary<string, string> rankingUniqueIdTable => myDatas.DistinctBy(data => data.Value.rankingUniqueId)
        .ToDictionary(data => data.Value.rankingUniqueId, data => data.Key);

    /// <summary>By the key of the kind of race.</summary>
    public Dictionary<string, OstrelMyData> myDatas = [];
}
