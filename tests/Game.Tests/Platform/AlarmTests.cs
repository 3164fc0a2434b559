namespace Fennoway.Tests.Game;

public class AlarmTests
{
    const string Plugin = "com.pexmora.LocalNotification";

    static void Register(string key, double hours = 1) => Alarm.Register(key, "Title", "Text", hours);
    static int IndexOf(string key) => SettingsStore.GetInt(Alarm.PREFIX + key, -1);
    static string[] Calls(string method) =>
        [.. Phone.Calls.Where(call => call.Class == Plugin && call.Method == method).Select(call => string.Join("|", call.Arguments))];

    [Fact]
    public void The_phone_hears_of_each_note_and_the_lowest_free_index_is_taken()
    {
        using var app = new TestApp();
        Alarm.Register("a", "Title", "Text", Clock.Now.Date.AddDays(1).AddHours(22), pictureName: "kart");
        Assert.Equal([$"Text|Title|{Clock.Now.AddDays(1):MM/dd/yyyy} 22:00:00|False|0|False|kart|"], Calls("registNotification"));

        foreach (var key in "bcd") Register($"{key}");
        Alarm.Unregister("a");
        Alarm.Unregister("c");
        Alarm.Unregister("never known");
        foreach (var key in "efg") Register($"{key}");
        Assert.Equal([1, 3, 0, 2, 4], "bdefg".Select(key => IndexOf($"{key}")));
        Register("b");
        Assert.Equal((1, 5), (IndexOf("b"), Alarm.AlarmCount));
        Assert.Equal(["0", "2", "1"], Calls("unregistNotification"));
    }

    [Fact]
    public void A_time_that_has_passed_changes_nothing()
    {
        using var app = new TestApp();
        Register("a", 5);
        Alarm.Register("a", "Title", "Text", Clock.Now.AddMinutes(-1));
        Assert.Equal((1, 1), (Alarm.AlarmCount, Calls("registNotification").Length));
    }

    [Fact]
    public void After_a_restart_old_notes_can_be_taken_back()
    {
        using var folder = new TestFolder();
        using (new TestApp(folder.Path))
        {
            Register("a");
            Register("b");
            Register("c");
        }
        using var app = new TestApp(folder.Path);
        Alarm.Unregister("b");
        Alarm.AllUnregister();
        Alarm.AllUnregister();
        Assert.Equal(["1", "0", "2"], Calls("unregistNotification"));
        Assert.Equal((-1, "[]"), (IndexOf("a"), SettingsStore.GetString("Alarm")));
    }

    [Fact]
    public void A_list_that_cannot_be_read_is_an_empty_one()
    {
        using var app = new TestApp();
        SettingsStore.SetString("Alarm", "{broken");
        Register("a");
        Assert.Equal(1, Alarm.AlarmCount);
        Assert.Contains(app.Failures, text => text.Contains("cannot be read"));
    }
}
