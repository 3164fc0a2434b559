/*
 * Holds the joined races in memory and mirrors them as JSON in SettingsStore, under a key built
 * from the environment. OstrelHelperImpl calls Load in its constructor, before it looks anything
 * up. Add, Remove and the trim change memory only, so a change outlasts this run only if Save
 * follows.
 */
using KestromPlatform.KelvarConfig;
using Environment = KestromPlatform.KelvarConfig.Environment;

namespace KestromPlatform.Ostrel;

/// <summary>Keeps the joined races of one environment on the device. Nothing is written before Save.</summary>
public sealed class OstrelMyDataStorage(Environment environment)
{
    OstrelMyDataSet dataSet = new();

    string SaveKey => "OstrelMyDataStorage_" + EnvironmentsString.From(environment);

    public bool IsEmpty => dataSet.myDatas.Count == 0;

    public void Load()
    {
        // A null result, or one whose myDatas is null, is passed over: dataSet stays as it was,
        // and lookups meet no null table.
        if (SettingsStore.Read(SaveKey, JsonConverter.Deserialize<OstrelMyDataSet>) is { myDatas: not null } kept) dataSet = kept;
    }

    public void Save()
    {
        SettingsStore.SetString(SaveKey, JsonConverter.Serialize(dataSet));
        SettingsStore.Save();
    }

    public OstrelMyData? GetMyData(string key) => dataSet.myDatas.GetValueOrDefault(key);
    public void Add(string key, OstrelMyData myData) => dataSet.myDatas[key] = myData;
    public void Remove(string key) => dataSet.myDatas.Remove(key);
    public string[] GetAllRankingUniqueIds() => [.. dataSet.rankingUniqueIdTable.Keys];
    /// <summary>
    /// Rebuilds the id table from myDatas on each call. If two keys hold the same ranking id, the
    /// first one enumerated wins.
    /// </summary>
    public string? GetKeyByRankingUniqueId(string rankingUniqueId) => dataSet.rankingUniqueIdTable.GetValueOrDefault(rankingUniqueId);

    /// <summary>Forgets the races in which the service has no group of the player.</summary>
    public void TrimWithGetRankingDocumentsResponse(GetRankingDocumentsResult? resp)
    {
        Debugger.Assert(resp != null, "Ostrel :: OstrelMyDataStorage :: TrimWithGetRankingDocumentsResponse : resp is null !");
        if (resp == null) return;
        var known = (resp.groups ?? []).Select(group => group.rankingUniqueId).ToHashSet();
        // In current .NET, Dictionary.Remove leaves a running enumerator valid, so no copy is
        // needed here; an Add in this loop would throw.
        foreach (var (key, data) in dataSet.myDatas)
            if (!known.Contains(data.rankingUniqueId)) Remove(key);
    }
}
