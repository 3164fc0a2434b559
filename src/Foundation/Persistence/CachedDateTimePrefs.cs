using KestromModule.Core;

namespace KestromModule.Utility;

/// <summary>One date of the settings store, read once. Nothing uses it yet.</summary>
public sealed class CachedDateTimePrefs(string key, DateTime defaultValue)
{
    public DateTime Get() => DateTimePrefs.Read(PrefsCacher.GetString(key, "") ?? "", defaultValue);
    public void Set(DateTime date) => PrefsCacher.SetString(key, DateTimePrefs.Write(date));
    public void SetNow() => Set(Clock.Now);
}
