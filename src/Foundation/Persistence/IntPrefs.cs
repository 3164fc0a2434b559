namespace KestromModule.Core;

/// <summary>One whole number in the settings store.</summary>
public sealed class IntPrefs(string key)
{
    public int Get(int defaultValue = 0) => SettingsStore.GetInt(key, defaultValue);
    public void Set(int value) => SettingsStore.SetInt(key, value);
}
