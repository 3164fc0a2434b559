/*
 * Remembers when the game was installed, as local time in State and as URL-encoded GMT text in
 * SettingsStore. The first read loads the text, or notes the present moment if there is none that
 * can be read. DaysAfterInstall counts from midnight GMT of that day, so two hours after an
 * install at 23:00 GMT it is already 1.
 */
using System.Globalization;
using System.Net;

namespace Pexmora;

// Since when the game is on this device.
public static partial class Profile
{
    const string InstallTimeFormat = "yyyy-MM-dd HH:mm:ss 'GMT'";

    sealed partial class State { public DateTime? InstallTime; }

    /// <summary>In local time.</summary>
    public static DateTime InstallTime
    {
        get
        {
            if ((My.InstallTime ??= ReadInstallTime()) is { } known) return known;
            return InstallTime = Clock.Now;
        }
        set
        {
            // Must come before Keep: InstallTimeStr reads InstallTime back, and with nothing
            // cached or stored the getter would call this setter again without end.
            My.InstallTime = value;
            Debugger.Verbose("Profile.InstallTime is set to " + value.ToString(CultureInfo.InvariantCulture));
            Keep("InstallTime", InstallTimeStr);
        }
    }

    /// <summary>In universal time, written so that it can stand in an address.</summary>
    public static string InstallTimeStr => WebUtility.UrlEncode(Clock.ToUniversal(InstallTime).ToString(InstallTimeFormat, CultureInfo.InvariantCulture));

    /// <summary>Whole days since the midnight before.</summary>
    public static short DaysAfterInstall => (short)(Clock.UtcNow - Clock.ToUniversal(InstallTime).Date).TotalDays;

    /// <summary>Whether it is time to report to the server again.</summary>
    public static bool IsServerReportDate
    {
        get
        {
            if (!SettingsStore.Has("UserStaticsReportTime")) return true;
            var text = SettingsStore.GetString("UserStaticsReportTime");
            // A report is due only after the stored moment has passed; text that is no date counts
            // as due.
            if (DateTime.TryParse(text, CultureInfo.InvariantCulture, out var date)) return Clock.Now > date;
            Debugger.Error($"Profile.IsServerReportDate DateTime Parse error{text}, error message : this is no date");
            return true;
        }
    }

    static DateTime? ReadInstallTime()
    {
        if (WebUtility.UrlDecode(SettingsStore.GetString("InstallTime")) is not { Length: > 0 } text) return null;
        // The parsed date has no kind of its own, which ConvertTimeFromUtc takes as universal
        // time.
        if (DateTime.TryParseExact(text, InstallTimeFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date))
            return TimeZoneInfo.ConvertTimeFromUtc(date, Clock.Zone);
        Debugger.Error("Profile.InstallTime parse Error : " + text);
        return null;
    }
}
