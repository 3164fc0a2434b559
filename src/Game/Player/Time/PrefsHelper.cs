using System.Text.Json;

namespace Fennoway.Game;

/// <summary>Typed values in the settings store.</summary>
public static class PrefsHelper
{
    public static JsonSerializerOptions SerializerSettings => StoredJson.Options;

    public static bool GetBool(string key, bool fallback = false) => SettingsStore.GetInt(key, fallback ? 1 : 0) == 1;
    public static void SetBool(string key, bool value) => SettingsStore.SetInt(key, value ? 1 : 0);
    public static int GetInt(string key) => SettingsStore.GetInt(key);
    public static void SetInt(string key, int value) => SettingsStore.SetInt(key, value);

    /// <summary>A missing one is stored as the earliest date.</summary>
    public static DateTime GetDate(string key)
    {
        if (!SettingsStore.Has(key)) SetDate(key, DateTime.MinValue);
        return new DateTimePrefs(key, DateTime.MinValue).Get();
    }

    public static void SetDate(string key, DateTime date) => new DateTimePrefs(key, DateTime.MinValue).Set(date);

    public static void SaveJson<T>(string key, T value) => SettingsStore.SetString(key, JsonSerializer.Serialize(value, SerializerSettings));

    /// <summary>A new one where nothing is stored.</summary>
    public static T LoadJson<T>(string key) where T : new() =>
        SettingsStore.Read(key, text => JsonSerializer.Deserialize<T>(text, SerializerSettings)) ?? new T();
}
