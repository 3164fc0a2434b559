using KestromModule.SimpleJsonBase;
using KestromPlatform.Diagnostics;

namespace KestromPlatform.Core;

/// <summary>Flags, dates and objects in the settings store, for the platform layer.</summary>
public static class PrefsUtil
{
    public static void SetDateTime(string key, DateTime dateTime)
    {
        AssertKey(key, "PrefsUtil.GedDateTime");
        SettingsStore.SetString(key, SafeConvertUtil.DateTimeToString(dateTime));
    }

    /// <summary>Refuses a missing or unreadable date.</summary>
    public static DateTime GetDateTime(string key)
    {
        AssertKey(key, "PrefsUtil.GedDateTime");
        return SafeConvertUtil.StringToDateTime(SettingsStore.GetString(key));
    }

    public static DateTime GetDateTime(string key, DateTime defaultValue)
    {
        AssertKey(key, "PrefsUtil.GedDateTime");
        if (!SettingsStore.Has(key)) return defaultValue;
        return SafeConvertUtil.TryStringToDateTime(SettingsStore.GetString(key), out var date) ? date : defaultValue;
    }

    public static void SetBool(string key, bool value)
    {
        AssertKey(key, "PrefsUtil.SetBool");
        SettingsStore.SetInt(key, value ? 1 : 0);
    }

    public static bool GetBool(string key, bool defaultValue = false)
    {
        AssertKey(key, "PrefsUtil.GetBool");
        return SettingsStore.GetInt(key, defaultValue ? 1 : 0) != 0;
    }

    public static void SetObject(string key, object? obj)
    {
        AssertKey(key, "PrefsUtil.SetObject");
        Debugger.Assert(obj != null, "PrefsUtil.SetObject obj instance is null");
        SettingsStore.SetString(key, SimpleJsonConverter.Serialize(obj));
    }

    public static T? GetObject<T>(string key) =>
        SettingsStore.GetString(key) is { Length: > 0 } text ? SimpleJsonConverter.Deserialize<T>(text) : default;

    public static T? GetObject<T>(string key, T? defaultValue) => SettingsStore.Has(key) ? GetObject<T>(key) : defaultValue;

    static void AssertKey(string key, string caller) => Debugger.Assert(!string.IsNullOrEmpty(key), caller + " key instance is null or empty");
}
