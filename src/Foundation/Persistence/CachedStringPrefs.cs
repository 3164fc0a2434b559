namespace KestromModule.Utility;

/// <summary>One text of the settings store, read once. Nothing uses it yet.</summary>
public sealed class CachedStringPrefs(string key)
{
    public string? Get(string? defaultValue = null) => PrefsCacher.GetString(key, defaultValue);
    public void Set(string? value) => PrefsCacher.SetString(key, value);
}
