namespace KestromModule.Utility;

/// <summary>One real number of the settings store, read once. Nothing uses it yet.</summary>
public sealed class CachedFloatPrefs(string key)
{
    public float Get(float defaultValue = 0) => PrefsCacher.GetFloat(key, defaultValue);
    public void Set(float value) => PrefsCacher.SetFloat(key, value);
}
