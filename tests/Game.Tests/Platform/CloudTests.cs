using System.Globalization;

namespace Fennoway.Tests.Game;

public class CloudTests
{
    const string SentDate = "firebase_devicetoken_senddate";

    static string Now => Clock.Now.Date.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);

    [Fact]
    public void Who_plays_is_known_before_anything_that_waited()
    {
        using var app = new TestApp();
        List<string> told = [];
        FirebaseInitializer.InvokeWithInitSafety(() => told.Add($"level of {CloudKit.UserProperties["name"]} in {CloudKit.UserId}"));
        FirebaseInitializer.SetUserPropertyWithInitSafety("name", "a kart");
        Start(app);
        FirebaseInitializer.InvokeWithInitSafety(() => told.Add("at once"));
        Assert.Equal(["level of a kart in " + Profile.VID, "at once"], told);
    }

    [Fact]
    public void Where_the_law_asks_for_a_yes_nothing_is_collected_before_it()
    {
        using var german = new TestHost();
        Device.Info = Device.Info with { Locale = "de-DE" };
        FirebaseInitializer.BindEvents();
        german.Await(Platform.InitAsync());
        german.Steps(10);
        Assert.False(CloudKit.IsCollecting);
        Platform.IsTOSAgreed = true;
        Assert.True(CloudKit.IsCollecting);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(null)]
    public void Without_the_kit_nothing_waits_and_nothing_is_told(bool? answer)
    {
        using var app = new TestApp();
        CloudKit.AnswerCheck(() => answer is { } isUsable ? Task.FromResult(isUsable) : throw new InvalidOperationException("broken"));
        FirebaseInitializer.SetUserPropertyWithInitSafety("name", "a kart");
        Start(app);
        FirebaseInitializer.InvokeWithInitSafety(() => Assert.Fail("called"));
        Assert.Empty(CloudKit.UserProperties);
        Assert.Empty(CrashReports.Lines);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(-1, 1)]
    [InlineData(null, 1)]
    public void The_maker_learns_once_a_day_where_the_device_is_reached(int? daysAgo, int times)
    {
        using var app = new TestApp();
        var asked = 0;
        CloudMessages.AnswerToken(() => { asked++; return Task.FromResult<string?>("token"); });
        SettingsStore.SetString(SentDate, daysAgo is { } days ? Clock.Now.Date.AddDays(days).ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture) : "no date");
        Start(app);
        Assert.Equal((times, Now), (asked, SettingsStore.GetString(SentDate)));
    }

    [Fact]
    public void A_token_that_does_not_come_is_asked_for_at_the_next_start()
    {
        using var app = new TestApp();
        CloudMessages.AnswerToken(() => Task.FromResult<string?>(null));
        Start(app);
        Assert.False(SettingsStore.Has(SentDate));
    }

    [Theory]
    [InlineData(32, 0)]
    [InlineData(33, 1)]
    public void The_player_is_asked_once_whether_they_want_notes(int apiLevel, int times)
    {
        using var app = new TestApp();
        Phone.StandIn("android.os.Build$VERSION").With("SDK_INT", apiLevel);
        Phone.StandIn("com.pexmora.pexmoraext.pexmoraext").On("HasPermission", 1);
        Start(app);
        Platform.ShowPushPermission();
        Assert.Equal(times, Phone.Calls.Count(call => call.Method == "grantPermission"));
    }

    [Fact]
    public void Each_note_arrives_once_however_often_the_game_registers()
    {
        using var app = new TestApp();
        List<string> notes = [];
        FirebaseInitializer.OnMessageReceived += (_, note) => notes.Add(note.NotificationTitle + note.Data.GetValueOrDefault("item"));
        Start(app);
        Platform.ShowPushPermission();
        CloudMessages.Bring(new CloudMessage("Title", null, new Dictionary<string, string> { ["item"] = " and coins" }));
        CloudMessages.Bring(new CloudMessage(null, null));
        Assert.Equal(["Title and coins", ""], notes);
    }

    [Fact]
    public void A_failed_assertion_is_reported_with_the_lines_before_it_from_any_thread()
    {
        using var app = new TestApp();
        Debugger.Verbose("before the start");
        Start(app);
        TestHost.OnAnotherThread(() => Debugger.Verbose("from elsewhere"));
        Debugger.Assert(false, "no luck");
        Assert.Contains(CrashReports.Lines, line => line.EndsWith("before the start"));
        Assert.Contains(CrashReports.Lines, line => line.EndsWith("from elsewhere"));
        Assert.Contains(CrashReports.Reports, report => report.Message.Contains("[ASSERT]_no_luck"));
        Assert.Contains(CrashReports.Keys, key => key is { Key: "user" } && key.Value == Profile.VID);
    }

    [Fact]
    public void The_social_network_hears_once_that_it_may_use_little()
    {
        using var folder = new TestFolder();
        Assert.Equal(["LDU 0 0", ""], new[] { Started(), Started() });

        string Started()
        {
            using var app = new TestApp(folder.Path);
            app.Steps(3);
            Facebook.Init(() => { });
            app.Steps(3);
            return Facebook.DataProcessingOptions;
        }
    }

    static void Start(TestApp app)
    {
        app.Await(Platform.InitAsync());
        app.Steps(10);
        Assert.True(FirebaseInitializer.FinishedCheckFirebase);
    }
}
