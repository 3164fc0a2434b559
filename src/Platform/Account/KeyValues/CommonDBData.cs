namespace KestromPlatform.CommonDB;

/// <summary>What a player keeps on the server by key: whole numbers, real numbers and texts. It remembers what has changed since it was
/// sent.</summary>
public sealed class CommonDBData
{
    public Dictionary<string, int> intData = [];
    public Dictionary<string, float> floatData = [];
    public Dictionary<string, string> stringData = [];

    internal readonly HashSet<string> intDirtyKey = [], floatDirtyKey = [], stringDirtyKey = [];

    /// <summary>The maps are taken as they are, not copied.</summary>
    public static CommonDBData Create(Dictionary<string, int>? intData, Dictionary<string, float>? floatData, Dictionary<string, string>? stringData) =>
        new() { intData = intData ?? [], floatData = floatData ?? [], stringData = stringData ?? [] };

    public bool HasKey(string key) => HasKeyInString(key) || HasKeyInInt(key) || HasKeyInFloat(key);
    public bool HasKeyInString(string key) => stringData.ContainsKey(key);
    public bool HasKeyInInt(string key) => intData.ContainsKey(key);
    public bool HasKeyInFloat(string key) => floatData.ContainsKey(key);

    public int GetInt(string key, int defaultValue) => Get(intData, key, defaultValue);
    public float GetFloat(string key, float defaultValue) => Get(floatData, key, defaultValue);
    public string GetString(string key, string defaultValue) => Get(stringData, key, defaultValue);

    public void SetInt(string key, int newValue) => Set(intData, intDirtyKey, key, newValue);
    public void SetFloat(string key, float newValue) => Set(floatData, floatDirtyKey, key, newValue);
    public void SetString(string key, string newValue) => Set(stringData, stringDirtyKey, key, newValue);

    public UpdateRequest GetUpdateRequestFromDirty() =>
        new(Changed(intData, intDirtyKey), Changed(floatData, floatDirtyKey), Changed(stringData, stringDirtyKey));

    public void ClearDirty()
    {
        intDirtyKey.Clear();
        floatDirtyKey.Clear();
        stringDirtyKey.Clear();
    }

    /// <summary>They could not be sent.</summary>
    public void RestoreDirty(UpdateRequest request)
    {
        intDirtyKey.UnionWith(request.intDataMap.Keys);
        floatDirtyKey.UnionWith(request.floatDataMap.Keys);
        stringDirtyKey.UnionWith(request.stringDataMap.Keys);
    }

    /// <summary>What the server has counts from now on.</summary>
    public void Replace(Common? common)
    {
        (intData, floatData, stringData) = (common?.intDataMap ?? [], common?.floatDataMap ?? [], common?.stringDataMap ?? []);
        ClearDirty();
    }

    /// <summary>What was missing is there from now on, but that is no change.</summary>
    static T Get<T>(Dictionary<string, T> data, string key, T defaultValue)
    {
        data.TryAdd(key, defaultValue);
        return data[key];
    }

    static void Set<T>(Dictionary<string, T> data, HashSet<string> dirty, string key, T newValue)
    {
        data[key] = newValue;
        dirty.Add(key);
    }

    static Dictionary<string, T> Changed<T>(Dictionary<string, T> data, HashSet<string> dirty) =>
        dirty.Where(data.ContainsKey).ToDictionary(key => key, key => data[key]);
}
