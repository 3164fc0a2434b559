using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Fennoway.Game;

/// Typed values in the settings store.
public static class PrefsHelper
{
    public static readonly JsonSerializerOptions SerializerSettings = new()
    {
        WriteIndented = true,
        ReferenceHandler = ReferenceHandler.IgnoreCycles,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
    };

    public static bool GetBool(string key, bool fallback = false) => SettingsStore.GetInt(key, fallback ? 1 : 0) == 1;
    public static void SetBool(string key, bool value) => SettingsStore.SetInt(key, value ? 1 : 0);
    public static int GetInt(string key) => SettingsStore.GetInt(key);
    public static void SetInt(string key, int value) => SettingsStore.SetInt(key, value);

    public static DateTime GetDate(string key)
    {
        if (!SettingsStore.Has(key)) SetDate(key, DateTime.MinValue);
        return DateTime.TryParse(SettingsStore.GetString(key), CultureInfo.InvariantCulture, out var date) ? date : DateTime.MinValue;
    }

    public static void SetDate(string key, DateTime date) => SettingsStore.SetString(key, date.ToString(CultureInfo.InvariantCulture));

    public static void SaveJson<T>(string key, T value) => SettingsStore.SetString(key, JsonSerializer.Serialize(value, SerializerSettings));

    public static T LoadJson<T>(string key) where T : new() =>
        SettingsStore.GetString(key) is { Length: > 0 } text ? JsonSerializer.Deserialize<T>(text, SerializerSettings) ?? new T() : new T();
}
