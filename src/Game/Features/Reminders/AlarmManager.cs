using HeartSystem;
using Record;

namespace Fennoway.Game;

/// <summary>Reminds the player of the game while it is closed: each evening of the first week, some days after the last visit, and when all
/// hearts are back.</summary>
public sealed class AlarmManager : SingletonComponent<AlarmManager>
{
    public const string Title = "Fennoway";
    /// <summary>Both are hours at which players have time. One note a day is enough, so the later one is taken.</summary>
    public const int InstallDayAlarmHour1st = 12, InstallDayAlarmHour2nd = 22;
    public const int ComeBackAlarmHour = 18;
    const string FullHearts = "FullHearts";

    static readonly (int Day, string Text)[] InstallDayPush =
    [
        (1, "Time to play the Fennoway!"),
        (2, "Are you ready to play?"),
        (3, "Come on! It’s time to play Fennoway!"),
        (4, "Fennoway is the best way to pass time!"),
        (5, "Now is the time to play Fennoway!"),
        (6, "Wake up your brain with Fennoway!"),
        (7, "Need more fun? PLAY NOW!"),
    ];

    static readonly (int Days, string Text)[] ComeBackPush = [(3, "This game is FUN! Come back and see!"), (7, "Come back and Play!")];
    static readonly string[] heartSentences = ["Your lives are full!", "Come and play now!"];

    public static int DaysAfterInstall
    {
        get
        {
            try { return Profile.DaysAfterInstall; }
            catch (Exception e)
            {
                Log.Exception(e);
                return (int)(Clock.UtcNow - Profile.InstallTime).TotalDays;
            }
        }
    }

    /// <summary>Anew at each start, so that the last visit counts.</summary>
    public void RegisterAlarms()
    {
        // Each of them would be written to the disk by itself, while the player waits for the start.
        if (PlayerInfo.EnableNotify) SettingsStore.Together(RegisterAll);
    }

    static void RegisterAll()
    {
        Alarm.AllUnregister();
        var (today, age) = (Clock.Now.Date, DaysAfterInstall);
        foreach (var (day, text) in InstallDayPush)
            if (day > age) Register($"DaysAfterInstall_{day}", text, today.AddDays(day - age).AddHours(InstallDayAlarmHour2nd));
        foreach (var (days, text) in ComeBackPush)
            Register($"ComeBack_{days}", text, today.AddDays(days).AddHours(ComeBackAlarmHour));
    }

    public void UnregisterAlarms() => Alarm.AllUnregister();

    public void ToggleAlarms(bool enable)
    {
        if (enable) RegisterAlarms();
        else UnregisterAlarms();
    }

    public void RegisterHeartAlarm()
    {
        var hearts = HeartManager.Instance;
        if (hearts.GetCurrentHeartCount() < hearts.GetMaxHeartCount())
            Alarm.Register(FullHearts, Title, $"{heartSentences[0]} ❤❤❤❤❤ {heartSentences[1]}", hearts.GetHeartFullTime());
    }

    public void UnregisterHeartAlarm() => Alarm.Unregister(FullHearts);

    protected override void WhenPaused(bool paused)
    {
        if (!paused) UnregisterHeartAlarm();
        // Before that there are no hearts to count.
        else if (PlayerServices.HaveStarted) RegisterHeartAlarm();
    }

    static void Register(string id, string text, DateTime time) => Alarm.Register(id, Title, text + " ⭐", time);
}
