namespace KestromModule.Core;

/// <summary>One record in the settings store. Changes to the record reach the store with the next Set. Nothing uses it yet.</summary>
public sealed class JsonPrefs<T>(string key) where T : class
{
    T? cache;

    public T? Get(T? defaultValue = null) => (cache ??= SettingsStore.Read(key, Json.Read<T>)) ?? defaultValue;

    public void Set(T value)
    {
        SettingsStore.SetString(key, Json.Write(value));
        cache = value;
    }
}
