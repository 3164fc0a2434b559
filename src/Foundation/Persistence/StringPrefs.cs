namespace KestromModule.Core;

/// <summary>One text in the settings store. Nothing uses it yet.</summary>
public sealed class StringPrefs(string key)
{
    public string Get(string defaultValue = "") => SettingsStore.GetString(key, defaultValue);
    public void Set(string value) => SettingsStore.SetString(key, value);
}
