namespace KestromModule.Utility;

/// <summary>One whole number of the settings store, read once. Nothing uses it yet.</summary>
public sealed class CachedIntPrefs(string key)
{
    public int Get(int defaultValue = 0) => PrefsCacher.GetInt(key, defaultValue);
    public void Set(int value) => PrefsCacher.SetInt(key, value);
}
