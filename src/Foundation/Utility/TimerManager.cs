using System.Globalization;

namespace KestromModule.Utility;

/// <summary>Countdowns by name that survive a restart. Nothing uses it yet.</summary>
public static class TimerManager
{
    sealed class State { public readonly Dictionary<string, Timer> cachedTimers = []; }

    static Dictionary<string, Timer> cachedTimers => Run.Get<State>().cachedTimers;

    public static void SetTimer(string key, DateTime destTime)
    {
        if (cachedTimers.TryGetValue(key, out var timer)) timer.Init(destTime);
        else cachedTimers[key] = timer = new Timer(destTime);
        SaveTimer(key, timer);
    }

    public static void SaveTimer(string key, Timer timer)
    {
        SettingsStore.SetString(key, timer.DestTimeString);
        SettingsStore.Save();
    }

    public static Timer? GetTimer(string key) => cachedTimers.GetValueOrDefault(key) ?? LoadTimer(key);

    public static Timer? LoadTimer(string key) =>
        DateTime.TryParse(SettingsStore.GetString(key), CultureInfo.InvariantCulture, out var destTime) ? new Timer(destTime) : null;
}
