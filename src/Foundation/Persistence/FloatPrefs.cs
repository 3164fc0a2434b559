namespace KestromModule.Core;

/// <summary>One real number in the settings store. Nothing uses it yet.</summary>
public sealed class FloatPrefs(string key)
{
    public float Get(float defaultValue = 0) => SettingsStore.GetFloat(key, defaultValue);
    public void Set(float value) => SettingsStore.SetFloat(key, value);
}
