using System.Globalization;

namespace KestromModule.Core;

/// <summary>One date in the settings store, written "12/25/2026 13:26:10" whatever the device's language.</summary>
public sealed class DateTimePrefs(string key, DateTime defaultValue)
{
    public DateTime Get() => Read(SettingsStore.GetString(key), defaultValue);
    public void Set(DateTime date) => SettingsStore.SetString(key, Write(date));
    public void SetNow() => Set(Clock.Now);

    internal static string Write(DateTime date) => date.ToString(CultureInfo.InvariantCulture);

    internal static DateTime Read(string text, DateTime defaultValue) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, out var date) ? date : defaultValue;
}
