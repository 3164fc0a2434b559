namespace KestromModule.Utility;

/// <summary>Reads each key of the settings store once. What others write there stays unseen until Clear.</summary>
public static class PrefsCacher
{
    sealed class State
    {
        public readonly Dictionary<string, int> CachedInts = [];
        public readonly Dictionary<string, float> CachedFloats = [];
        public readonly Dictionary<string, string?> CachedStrings = [];
    }

    static State My => Run.Get<State>();

    public static int GetInt(string key, int defaultValue = 0) => Get(My.CachedInts, key, defaultValue, SettingsStore.GetInt);
    public static float GetFloat(string key, float defaultValue = 0) => Get(My.CachedFloats, key, defaultValue, SettingsStore.GetFloat);
    public static string? GetString(string key, string? defaultValue = null) => Get(My.CachedStrings, key, defaultValue, SettingsStore.GetString);

    static T Get<T>(Dictionary<string, T> cache, string key, T defaultValue, Func<string, T, T> read) =>
        cache.TryGetValue(key, out var known) ? known : cache[key] = read(key, defaultValue);

    public static void SetInt(string key, int value) => SettingsStore.SetInt(key, My.CachedInts[key] = value);
    public static void SetFloat(string key, float value) => SettingsStore.SetFloat(key, My.CachedFloats[key] = value);
    public static void SetString(string key, string? value) => SettingsStore.SetString(key, My.CachedStrings[key] = value);

    /// <summary>Forgets what was read; the store stays as it is.</summary>
    public static void Clear()
    {
        My.CachedInts.Clear();
        My.CachedFloats.Clear();
        My.CachedStrings.Clear();
    }
}
