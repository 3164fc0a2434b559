using System.Text.Json;
using KestromPlatform.KelvarConfig;
using Environment = KestromPlatform.KelvarConfig.Environment;
using JsonConverter = KestromPlatform.KelvarConfig.JsonConverter;

namespace KestromPlatform.Ostrel;

/// Keeps the joined races of one environment on the device. Nothing is written before Save.
public sealed class OstrelMyDataStorage(Environment environment)
{
    OstrelMyDataSet dataSet = new();

    string SaveKey => "OstrelMyDataStorage_" + EnvironmentsString.From(environment);

    public bool IsEmpty => dataSet.myDatas.Count == 0;

    /// What cannot be read is dropped: the service knows the races, too.
    public void Load()
    {
        if (SettingsStore.GetString(SaveKey) is not { Length: > 0 } text) return;
        try
        {
            if (JsonConverter.Deserialize<OstrelMyDataSet>(text) is { myDatas: { } datas } read && !datas.ContainsValue(null!)) dataSet = read;
        }
        catch (JsonException e)
        {
            Debugger.Error("OstrelMyDataStorage :: Load : " + e.Message);
        }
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
    public string? GetKeyByRankingUniqueId(string rankingUniqueId) => dataSet.rankingUniqueIdTable.GetValueOrDefault(rankingUniqueId);

    /// Forgets the races in which the service has no group of the player.
    public void TrimWithGetRankingDocumentsResponse(GetRankingDocumentsResult? resp)
    {
        Debugger.Assert(resp != null, "Ostrel :: OstrelMyDataStorage :: TrimWithGetRankingDocumentsResponse : resp is null !");
        if (resp == null) return;
        var known = (resp.groups ?? []).Select(group => group.rankingUniqueId).ToHashSet();
        foreach (var (key, data) in dataSet.myDatas)
            if (!known.Contains(data.rankingUniqueId)) Remove(key);
    }
}
