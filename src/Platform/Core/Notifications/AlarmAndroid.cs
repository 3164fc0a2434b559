/*
 * Schedules and cancels notes through one plugin object on the Android side, fetched through
 * Plugin. Register sends a single note, while both cancel methods go through Cancel, which asks
 * for one index at a time and counts the refusals. A false from the plugin reaches the log but not
 * the caller.
 */
using System.Globalization;

namespace Pexmora;

/// <summary>Hands the notes to the maker's plugin on the phone. What the phone refuses is only logged.</summary>
sealed class AlarmAndroid : IAlarmDevice
{
    const string PluginName = "com.pexmora.LocalNotification";

    static PhoneObject Plugin => Phone.Class(PluginName).Call<PhoneObject>("instance");

    public void Init() { }

    public void Register(int index, string title, string message, DateTime date, bool isSoundEnabled, bool bigText, string? pictureName, string? background)
    {
        Platform.AssertText(title, "AlarmAndroid.Register title instance is null or empty");
        Platform.AssertText(message, "AlarmAndroid.Register messgae instance is null or empty");
        // The invariant culture keeps the slashes and the Gregorian calendar whatever the device's
        // language: 5 March 2024, 9:07 becomes "03/05/2024 09:07:00".
        var when = date.ToString("MM/dd/yyyy HH:mm:ss", CultureInfo.InvariantCulture);
        // The plugin takes the message before the title, the reverse of this method; both are
        // strings, so a swap would still compile.
        var isDone = Plugin.Call<bool>("registNotification", message, title, when, isSoundEnabled, index, bigText, pictureName, background);
        Debugger.Verbose($"AlarmRegister : {Result(isDone)}  ({title} - {when})");
    }

    public void Unregister(IReadOnlyList<Alarm.Entry> entries, int index)
    {
        Debugger.Assert(index >= 0, "AlarmAndroid.Unregister index instance is less than 0");
        if (Cancel(entries) is > 0 and var failed) Debugger.Verbose($"AlarmUnregister failCnt : {failed}");
    }

    public void AllUnregister(IReadOnlyList<Alarm.Entry> entries)
    {
        if (Cancel(entries) is > 0 and var failed) Debugger.Verbose($"AllUnregister failCnt : {failed}");
    }

    /// <summary>How many the phone did not cancel.</summary>
    static int Cancel(IReadOnlyList<Alarm.Entry> entries)
    {
        if (entries.Count == 0) return 0;
        var plugin = Plugin;
        // One refusal does not stop the rest: of three entries with one refused, the result is 1.
        return entries.Count(entry =>
        {
            var isDone = plugin.Call<bool>("unregistNotification", entry.index);
            Debugger.Verbose($"AlarmUnregister : {Result(isDone)}");
            return !isDone;
        });
    }

    static string Result(bool isDone) => isDone ? "Success" : "Fail";
}
