using KestromModule.ConfigurationSystem;

namespace Fennoway.Tests.Game;

public class TimeTests
{
    // The clock of tests begins on a Monday at noon.
    static void Wait(TestApp app, double days) => app.Step(days * 86400);

    [Fact]
    public void What_was_done_today_is_to_do_again_tomorrow_and_weeks_begin_on_Monday()
    {
        using var app = new TestApp();
        DatePrefsHelper.SetDidToday("spin", true);
        DatePrefsHelper.AddCountToday("video", 2);
        DatePrefsHelper.GetCountThisWeek("race", 0);
        DatePrefsHelper.SetCountToday("race", 7);
        Assert.Equal((true, 2, 7), Now());

        Wait(app, 1);
        Assert.Equal((false, 0, 7), Now());
        Assert.True(DatePrefsHelper.GetDidThisWeek("spin"));
        Wait(app, 5);
        Assert.True(DatePrefsHelper.GetDidThisWeek("spin"));
        Assert.Equal(DayOfWeek.Sunday, Clock.Now.DayOfWeek);
        Wait(app, 1);
        Assert.False(DatePrefsHelper.GetDidThisWeek("spin"));
        Assert.Equal((false, 0, 0), Now());

        static (bool, int, int) Now() =>
            (DatePrefsHelper.GetDidToday("spin"), DatePrefsHelper.GetCountToday("video", 0), DatePrefsHelper.GetCountThisWeek("race", 0));
    }

    [Fact]
    public void A_day_that_was_done_in_the_future_betrays_a_moved_clock()
    {
        using var app = new TestApp();
        DatePrefsHelper.SetDateTime("spin", Clock.Now.AddDays(3));
        Assert.Equal((false, true), (DatePrefsHelper.GetDidToday("spin"), DatePrefsHelper.GetDidToday("spin", willBlameToAbuse: true)));
    }

    [Theory]
    [InlineData("2026-01-04", "2026-01-05", false)]
    [InlineData("2026-01-05", "2026-01-11", true)]
    [InlineData("0001-01-01", "0001-01-01", false)]
    public void Same_week(string one, string other, bool isSame) =>
        Assert.Equal(isSame, TimeHelper.IsOnSameWeekBetween(DateTime.Parse(one), DateTime.Parse(other)));

    [Fact]
    public void Days_are_reckoned_from_Monday()
    {
        using var app = new TestApp();
        var monday = Clock.Now.Date;
        Assert.Equal(monday.AddDays(7), TimeHelper.GetNextDateTo(DayOfWeek.Monday, true));
        Assert.Equal(monday.AddDays(1), TimeHelper.GetNextDateTo(DayOfWeek.Tuesday, true));
        Assert.Equal(monday.AddDays(6).AddHours(22), TimeHelper.GetCurrentWeekDateTime(true, DayOfWeek.Sunday, 22, 0, 0));
    }

    [Fact]
    public void The_server_is_asked_once_and_its_start_time_is_kept()
    {
        using var server = new WebServer();
        server.Answer("/api/time.php", "20270301120000");
        using var app = new TestHost();
        Configuration.Set("TimeServiceUrl", server.Url + "/api/time.php");
        app.Host.StartGame();
        app.Meanwhile(() => ServerTimeManager.CanUseServerTime && ServerTimeManager.GetMostRecentStartTime(true) != default);
        Assert.Equal(new DateTime(2027, 3, 1, 12, 0, 0), ServerTimeManager.GetMostRecentStartTime(true), TimeSpan.FromSeconds(5));
        Assert.Equal((new DateTime(2027, 3, 1, 12, 0, 0) - Clock.UtcNow).TotalSeconds, ServerTimeManager.gapTotalSeconds, 5d);

        var asked = server.Calls.Count(call => call.Method == "GET");
        app.Host.Pause(true);
        app.Host.Pause(false);
        app.Steps(5);
        Assert.Equal(asked, server.Calls.Count(call => call.Method == "GET"));
    }

    [Fact]
    public void Without_an_answer_the_last_known_gap_counts()
    {
        using var app = new TestHost();
        SettingsStore.SetFloat("GAP_TOTAL_SECONDS", 12.5f);
        app.Host.StartGame();
        app.Steps(3);
        Assert.Equal((12.5, false), (ServerTimeManager.gapTotalSeconds, ServerTimeManager.CanUseServerTime));
    }

    class Prize { public string name = ""; public DateTime? won; }
    sealed class BigPrize : Prize { public int size; }
    sealed class Shelf { public Prize[] prizes = []; }

    [Fact]
    public void Records_come_back_as_what_they_were()
    {
        using var app = new TestApp();
        PrefsHelper.SaveJson("shelf", new Shelf { prizes = [new Prize { name = "cup" }, new BigPrize { name = "kart", size = 3, won = new DateTime(2026, 1, 5) }] });
        Assert.DoesNotContain("null", SettingsStore.GetString("shelf"));

        var prizes = PrefsHelper.LoadJson<Shelf>("shelf").prizes;
        Assert.IsType<Prize>(prizes[0]);
        Assert.Equal((3, new DateTime(2026, 1, 5)), (Assert.IsType<BigPrize>(prizes[1]).size, prizes[1].won));
        Assert.Empty(PrefsHelper.LoadJson<Shelf>("missing").prizes);
    }
}
