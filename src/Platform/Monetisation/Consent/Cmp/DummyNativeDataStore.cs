/*
 * Stands in for a device's store by answering each question with the caller's own default.
 */
namespace KestromPlatform.Cmp;

/// <summary>A device on which nobody leaves anything.</summary>
public sealed class DummyNativeDataStore : INativeDataStoreInterface
{
    public int GetInt(string key, int defaultValue) => Nothing(nameof(GetInt), defaultValue);
    public float GetFloat(string key, float defaultValue) => Nothing(nameof(GetFloat), defaultValue);
    public string GetString(string key, string defaultValue) => Nothing(nameof(GetString), defaultValue);

    /// <summary>
    /// Logs which getter was asked but not the key; the default returned looks the same as a value
    /// that was never stored.
    /// </summary>
    static T Nothing<T>(string method, T defaultValue)
    {
        Log.Plain($"this is {nameof(DummyNativeDataStore)} :: {method}");
        return defaultValue;
    }
}
