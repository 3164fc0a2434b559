namespace KestromPlatform.Syndril;

// The items of the saved game, out of the game and back into it.
public static partial class SyndrilHelper
{
    static Dictionary<string, DataObjectBase> GetAllClientDataObjects() =>
        My.dataConverters.Values.SelectMany(kind => kind.GetAllClientDataIndices().Select(kind.LoadFromClientWithSetAdditionalInfo)).ToDictionary(data => data.Key);

    static Dictionary<string, string> SerializeAllClientData() => GetAllClientDataObjects().ToDictionary(item => item.Key, item => item.Value.ToJsonStr());

    static int GetAllDataKeyCounts() => My.dataConverters.Values.Sum(kind => kind.GetAllClientDataIndices().Count);

    /// <summary>What this version of the game doesn't know, or cannot read, is left out.</summary>
    static Dictionary<string, DataObjectBase> DeserializeWithDataObjects(Dictionary<string, string> jsonDatas) =>
        jsonDatas.Select(item => ConvertJsonDataToDataObject(item.Key, item.Value)).OfType<DataObjectBase>().ToDictionary(data => data.Key);

    static DataObjectBase? ConvertJsonDataToDataObject(string dataKey, string jsonStr)
    {
        try
        {
            if (My.dataConverters.TryGetValue(dataKey, out var single)) return single.LoadFromJsonStrWithSetAdditionalInfo(jsonStr, -1);
            var parts = dataKey.Split('@');
            return parts.Length > 1 && My.dataConverters.TryGetValue(parts[0], out var kind)
                ? kind.LoadFromJsonStrWithSetAdditionalInfo(jsonStr, int.Parse(parts[1], System.Globalization.CultureInfo.InvariantCulture))
                : null;
        }
        catch (Exception e)
        {
            Debugger.Error($"SyndrilHelper : ConvertJsonDataToDataObject exception {e.Message}");
            return null;
        }
    }

    /// <summary>The stamp comes last: until all is written, the next start finds out that something is missing.</summary>
    static void SaveToClient(Dictionary<string, DataObjectBase> dataObjects, string? lastUpdatedAt)
    {
        foreach (var kind in My.dataConverters.Values) kind.ClearDataBeforeSaveToClient(dataObjects);
        foreach (var data in dataObjects.Values) My.dataConverters[data.ConverterKey].SaveToClient(data);
        LastUpdatedAt = lastUpdatedAt ?? NONE;
    }
}
