namespace KestromPlatform.Ostrel;

/// The races that the player has joined.
public sealed class OstrelMyDataSet
{
    /// Whose race each ranking is.
    public Dictionary<string, string> rankingUniqueIdTable => myDatas.DistinctBy(data => data.Value.rankingUniqueId)
        .ToDictionary(data => data.Value.rankingUniqueId, data => data.Key);

    /// By the key of the kind of race.
    public Dictionary<string, OstrelMyData> myDatas = [];
}
