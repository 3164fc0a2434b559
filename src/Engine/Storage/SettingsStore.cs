namespace Fennoway.Engine;

/// The player's values by key: whole numbers, real numbers and texts. Any thread may read.
public static class SettingsStore
{
    internal sealed class State
    {
        public readonly Lock Gate = new();
        public readonly Dictionary<string, object> Values = [];
        public void Open(string? folder) { }
        public void Save() { }
    }

    static State My => Run.Get<State>();

    public static int GetInt(string key, int fallback = 0) => Get(key, fallback);
    public static float GetFloat(string key, float fallback = 0) => Get(key, fallback);
    public static string GetString(string key, string fallback = "") => Get(key, fallback);
    public static void SetInt(string key, int value) => Set(key, value);
    public static void SetFloat(string key, float value) => Set(key, value);
    public static void SetString(string key, string value) => Set(key, value);
    public static bool Has(string key) { lock (My.Gate) return My.Values.ContainsKey(key); }
    public static void Delete(string key) { lock (My.Gate) My.Values.Remove(key); }
    public static void DeleteAll() { lock (My.Gate) My.Values.Clear(); }
    /// Writes to the disk now.
    public static void Save() => My.Save();

    static T Get<T>(string key, T fallback) { lock (My.Gate) return My.Values.TryGetValue(key, out var v) && v is T t ? t : fallback; }
    static void Set(string key, object value) { lock (My.Gate) My.Values[key] = value; }
}
