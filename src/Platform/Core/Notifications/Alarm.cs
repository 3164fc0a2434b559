using System.Globalization;
using KestromPlatform.Core;

namespace Pexmora;

/// <summary>Notes that the device shows at a set time while the game is closed. The game names them; the device counts them.
/// They are remembered over restarts, so that they can be taken back.</summary>
public static partial class Alarm
{
    public const string PREFIX = "PEXO_ALARM_";
    const string ListKey = "Alarm";

    sealed class State
    {
        public List<Entry>? Entrys;
        public IAlarmDevice? Device;
    }

    static State My => Run.Get<State>();
    static List<Entry> entrys => My.Entrys ?? Start();
    static IAlarmDevice Device => My.Device ??= ApplicationUtil.IsRuntimeAndroid ? new AlarmAndroid() : new AlarmDummy();

    public static int AlarmCount => entrys.Count;

    static List<Entry> Start()
    {
        My.Entrys = [];
        Debugger.Verbose("Alarm static initializer called");
        Init();
        return My.Entrys;
    }

    /// <summary>Reads what was scheduled before the game was closed.</summary>
    public static void Init()
    {
        Device.Init();
        My.Entrys = SettingsStore.Read(ListKey, Json.Read<List<Entry?>>)?.OfType<Entry>().ToList() ?? [];
    }

    /// <summary>In the device's local time. One whose time has passed is left out without a word.</summary>
    public static void Register(string key, string title, string message, DateTime alarmTime,
        bool isSoundEnabled = false, bool bigText = false, string? pictureName = null, string? background = null)
    {
        AssertTexts(key, title, message);
        if (alarmTime > Clock.Now) Replace(key, title, message, alarmTime, isSoundEnabled, bigText, pictureName, background);
    }

    public static void Register(string key, string title, string message, double intervalHours,
        bool isSoundEnabled = false, bool bigText = false, string? pictureName = null, string? background = null)
    {
        AssertTexts(key, title, message);
        Replace(key, title, message, Clock.Now.AddHours(intervalHours), isSoundEnabled, bigText, pictureName, background);
    }

    public static void Unregister(string key)
    {
        if (!SettingsStore.Has(PREFIX + key)) return;
        UnregisterInternal(SettingsStore.GetInt(PREFIX + key));
        SettingsStore.Delete(PREFIX + key);
        SettingsStore.Save();
    }

    public static void AllUnregister()
    {
        Debugger.Verbose("Alarm.AllUnregister");
        Device.AllUnregister(entrys);
        foreach (var entry in entrys)
            if (entry.key.Length > 0) SettingsStore.Delete(entry.key);
        entrys.Clear();
        Keep();
    }

    static void AssertTexts(string key, string title, string message)
    {
        Platform.AssertText(key, "Alarm.Register key instance is null or empty");
        Platform.AssertText(title, "Alarm.Register title instance is null or empty");
        Platform.AssertText(message, "Alarm.Resgister message instance is null or empty");
    }

    static void Replace(string key, string title, string message, DateTime date, bool isSoundEnabled, bool bigText, string? pictureName, string? background)
    {
        Unregister(key);
        var index = RegisterInternal(PREFIX + key, title, message, date, isSoundEnabled, bigText, pictureName, background);
        SettingsStore.SetInt(PREFIX + key, index);
        SettingsStore.Save();
    }

    static int RegisterInternal(string key, string title, string message, DateTime date, bool isSoundEnabled, bool bigText, string? pictureName, string? background)
    {
        Platform.AssertText(key, "Alarm.RegisterInternal key instance is null or empty");
        var index = TakeIndex();
        Debugger.Verbose($"Alarm.Register index : {index} title:{title} message:{message} date:{date.ToString(CultureInfo.InvariantCulture)}"
            + $" isSoundEnabled:{isSoundEnabled} bigText:{bigText} pictureName:{pictureName}");
        entrys.Add(new Entry { key = key, index = index, title = title, msg = message });
        Device.Register(index, title, message, date, isSoundEnabled, bigText, pictureName, background);
        Keep();
        return index;
    }

    /// <summary>The lowest that is free.</summary>
    static int TakeIndex()
    {
        entrys.Sort((a, b) => a.index.CompareTo(b.index));
        var gap = entrys.Select((entry, place) => entry.index != place).ToList().IndexOf(true);
        return gap < 0 ? entrys.Count : gap;
    }

    static void UnregisterInternal(int index)
    {
        Debugger.Verbose($"Alarm.Unregister index:{index}");
        var leaving = GetUnregisterEntrys(index);
        Device.Unregister(leaving, index);
        entrys.RemoveAll(leaving.Contains);
        Keep();
    }

    static List<Entry> GetUnregisterEntrys(int index) => entrys.FindAll(entry => entry.index == index);

    static void Keep() => SettingsStore.SetString(ListKey, Json.Write(entrys));
}
