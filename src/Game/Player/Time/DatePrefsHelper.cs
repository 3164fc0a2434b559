using System.Globalization;

namespace Fennoway.Game;

/// <summary>What was done today or this week, and how often.</summary>
public static class DatePrefsHelper
{
    public const string SavedDateFormat = "yyyy/MM/dd HH:mm:ss";
    const string DayKey = "_LAST_DATE_CHECK_KEY";
    const string WeekKey = "_이번주대표날짜키";

    public static DateTime GetStandardTime() => ServerTimeManager.GetLocalCurrentServerTime();

    public static DateTime GetSavedDateTime(string key, DateTime fallback) =>
        DateTime.TryParseExact(SettingsStore.GetString(key), SavedDateFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)
            ? date : fallback;

    public static void SetDateTime(string key, DateTime date) =>
        SettingsStore.SetString(key, date.ToString(SavedDateFormat, CultureInfo.InvariantCulture));

    public static void SetDidNow(string key, bool value) => SetDateTime(key, value ? GetStandardTime() : DateTime.MinValue);
    public static void SetDidToday(string key, bool value) => SetDateTime(key, value ? GetStandardTime().Date : DateTime.MinValue);

    /// <summary>With blame, a day in the future counts too: somebody moved the clock.</summary>
    public static bool GetDidToday(string key, bool willBlameToAbuse = false)
    {
        var day = GetSavedDateTime(key, DateTime.MinValue).Date;
        var today = GetStandardTime().Date;
        return day == today || willBlameToAbuse && day > today;
    }

    public static bool GetDidThisWeek(string key) =>
        TimeHelper.IsOnSameWeekBetween(GetSavedDateTime(key, DateTime.MinValue), GetStandardTime());

    public static bool GetDidWithinTime(string key, TimeSpan span) => GetSavedDateTime(key, DateTime.MinValue) + span > GetStandardTime();

    public static int GetCountToday(string key, int fallback)
    {
        var today = GetStandardTime().Date;
        if (GetSavedDateTime(key + DayKey, DateTime.MinValue) < today) Restart(key, DayKey, today, fallback);
        return SettingsStore.GetInt(key, fallback);
    }

    public static void SetCountToday(string key, int value) => SettingsStore.SetInt(key, value);
    public static void AddCountToday(string key, int howMany) => SetCountToday(key, GetCountToday(key, 0) + howMany);

    public static int GetCountThisWeek(string key, int fallback)
    {
        var today = GetStandardTime().Date;
        // Without its date a count would never begin anew.
        if (!SettingsStore.Has(key + WeekKey)) SetDateTime(key + WeekKey, today);
        if (!TimeHelper.IsOnSameWeekBetween(GetSavedDateTime(key + WeekKey, today), today)) Restart(key, WeekKey, today, fallback);
        return SettingsStore.GetInt(key, fallback);
    }

    static void Restart(string key, string dateKey, DateTime today, int fallback)
    {
        SetDateTime(key + dateKey, today);
        SettingsStore.SetInt(key, fallback);
    }
}
