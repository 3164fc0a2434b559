using System.Text.Json;

namespace KestromModule.Recorder;

/// <summary>Values in the settings store that can be deleted together. The prefix sets its bookkeeping apart, not its values.
/// Nothing uses it yet.</summary>
public class PrefsDocument(string prefix) : PrefsRecorder, IDocument
{
    const string keysKeySuffix = "PrefsDocument_Keys";
    const string versionKeySuffix = "PrefsDocument_Version";

    readonly string keysKey = prefix + keysKeySuffix;
    readonly string versionKey = prefix + versionKeySuffix;
    HashSet<string>? keys;

    /// <summary>Reaches the store with SaveAll.</summary>
    public HashSet<string> Keys => keys ??= Get<HashSet<string>?>(keysKey, null) ?? [];
    public int Version => Get(versionKey, 0);
    public IEnumerable<string> GetKeys() => Keys;

    /// <summary>Asked for any value, it answers what the store holds, whatever its kind.</summary>
    public override T Get<T>(string key, T defaultValue) =>
        typeof(T) == typeof(object) && defaultValue == null ? (T)ValueOf(key)! : base.Get(key, defaultValue);

    static object? ValueOf(string key)
    {
        var value = SettingsStore.GetAny(key);
        if (value is not string text) return value;
        try { return Json.Read<object?>(text); }
        catch (JsonException) { return text; }
    }

    public override bool Set<T>(string key, T value)
    {
        Keys.Add(key);
        return base.Set(key, value);
    }

    public override void SaveAll()
    {
        Set(versionKey, Version + 1);
        Set(keysKey, Keys);
        base.SaveAll();
    }

    /// <summary>Leaves what others wrote into the store.</summary>
    public override void DeleteAll()
    {
        foreach (var key in Keys) DeleteKey(key);
        DeleteKey(versionKey);
        DeleteKey(keysKey);
        base.SaveAll();
    }
}
