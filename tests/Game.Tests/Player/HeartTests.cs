using HeartSystem;
using KestromModule.ConfigurationSystem;
using KestromModule.TimeUtility;
using Record;

namespace Fennoway.Tests.Game;

public class HeartTests
{
    static HeartManager Hearts => HeartManager.Instance;

    static void Wait(TestHost app, double minutes) => app.Step(minutes * 60);

    /// <summary>The device's clock shows that time.</summary>
    static TestHost StartAt(DateTime time, TestFolder folder, string timeService = "")
    {
        var app = new TestHost(folder.Path);
        Configuration.Set("TimeServiceUrl", timeService);
        Clock.SetDate(time);
        app.Host.StartGame(firstScene: null);
        app.Await(Platform.InitAsync());
        return app;
    }

    [Fact]
    public void One_heart_comes_back_every_half_hour_until_there_are_five()
    {
        using var app = new PlayingApp();
        Assert.Equal(5, Hearts.GetCurrentHeartCount());

        Hearts.UseHeart(1);
        Wait(app, 20);
        Hearts.UseHeart(1);
        Assert.Equal(3, Hearts.GetCurrentHeartCount());
        Assert.Equal(Clock.Now.AddMinutes(10 + 30), Hearts.GetHeartFullTime());

        Wait(app, 10);
        Assert.Equal(4, Hearts.GetCurrentHeartCount());
        Wait(app, 29);
        Assert.Equal(4, Hearts.GetCurrentHeartCount());
        Wait(app, 1);
        Assert.Equal((5, true, DateTime.MinValue), (Hearts.GetCurrentHeartCount(), Hearts.IsFull(), Hearts.GetHeartFullTime()));
        Assert.Empty(app.Failures);
    }

    [Fact]
    public void After_a_long_absence_each_look_brings_one_heart()
    {
        using var app = new PlayingApp();
        Hearts.UseHeart(2);
        var next = Hearts.GetHeartTimer()!.DestTime;
        Wait(app, 30 + 70);

        Assert.Equal(4, Hearts.GetCurrentHeartCount());
        Assert.Equal(next.AddMinutes(30), Hearts.GetHeartTimer()!.DestTime);
        Assert.Equal([5, 5], new[] { Hearts.GetCurrentHeartCount(), Hearts.GetCurrentHeartCount() });
        Assert.Equal(next.AddMinutes(30), Hearts.GetHeartTimer()!.DestTime);
    }

    [Fact]
    public void Hearts_are_taken_and_bought_only_as_far_as_there_are_any()
    {
        using var app = new PlayingApp();
        Hearts.UseHeart(3);
        Hearts.UseHeart(3);
        Assert.Equal((0, false), (Hearts.GetCurrentHeartCount(), Hearts.CanUseHeart(1)));

        Hearts.AddHeart(4);
        Hearts.AddHeart(3);
        Assert.Equal(5, Hearts.GetCurrentHeartCount());
        Wallet.Gain(Item.Heart, 2);
        Hearts.SetMaxHeart();
        Assert.Equal(5, Hearts.GetCurrentHeartCount());
    }

    [Fact]
    public void Unlimited_hearts_cost_nothing_until_their_time_is_over()
    {
        using var app = new PlayingApp();
        Hearts.UseHeart(5);
        Assert.Equal(0, Hearts.GetCurrentHeartCount());
        RewardManager.GainReward(RewardInfo.InfiniteHeart(30), "daily_spin");
        Owned.Gain("infinite_heart", 60, "iap");
        Assert.Equal((0, Clock.Now.AddMinutes(90)), (Owned.GetItemCount("infinite_heart"), Hearts.GetInfiniteHeartTimer()!.DestTime));

        Assert.True(Hearts.CanUseHeart(1));
        Wait(app, 89);
        Hearts.UseHeart(1);
        Assert.Equal((1, true), (Hearts.GetCurrentHeartCount(), Hearts.IsInfiniteHeart()));
        Wait(app, 1);
        Assert.False(Hearts.IsInfiniteHeart());
    }

    [Fact]
    public void Minutes_that_wait_in_the_wallet_are_given_once_even_if_the_game_is_killed()
    {
        using var folder = new TestFolder();
        using (new PlayingApp(folder.Path))
        {
            // The very first count only fills the hearts up.
            Hearts.GetCurrentHeartCount();
            Owned.Gain("infinite_heart", 60, "iap");
            Owned.Save();
        }
        DateTime end;
        TestFolder killed;
        using (new PlayingApp(folder.Path))
        {
            Hearts.GetCurrentHeartCount();
            end = Hearts.GetInfiniteHeartTimer()!.DestTime;
            SettingsStore.Save();
            killed = folder.Snapshot();
        }
        using (killed)
        using (new PlayingApp(killed.Path))
        {
            Hearts.GetCurrentHeartCount();
            Assert.Equal(end, Hearts.GetInfiniteHeartTimer()!.DestTime, TimeSpan.FromSeconds(1));
        }
    }

    [Theory]
    [InlineData(0, true, "the game was only started again")]
    [InlineData(-180, false, "the clock was set back to have them for longer")]
    public void Unlimited_hearts_outlive_a_restart_but_no_clock_that_was_set_back(int minutes, bool remain, string because)
    {
        using var folder = new TestFolder();
        DateTime left;
        using (new PlayingApp(folder.Path))
        {
            Hearts.AddInfiniteHeartTime(600);
            left = Clock.UtcNow;
        }
        using var app = StartAt(left.AddMinutes(minutes), folder);
        Assert.True(Hearts.IsInfiniteHeart() == remain, because);
    }

    [Fact]
    public void Unlimited_hearts_outlive_a_clock_that_is_ahead_of_the_servers()
    {
        using var folder = new TestFolder();
        DateTime now;
        using (new PlayingApp(folder.Path))
        {
            Hearts.AddInfiniteHeartTime(600);
            now = Clock.UtcNow;
        }
        using var server = new WebServer();
        using var app = StartAt(now.AddMinutes(1), folder, server.Url + "/time");
        Assert.True(Hearts.IsInfiniteHeart());
        server.Answer("/time", $"{now:yyyyMMddHHmmss}");
        app.Meanwhile(() => ServerTime.Instance.IsValidServerTime, step: 0.01);
        Assert.True(Hearts.IsInfiniteHeart());
    }

    [Fact]
    public void A_heart_comes_back_in_half_an_hour_also_when_the_clock_was_a_year_ahead()
    {
        using var folder = new TestFolder();
        DateTime today;
        using (new PlayingApp(folder.Path)) today = Clock.UtcNow;
        using (StartAt(today.AddYears(1), folder))
        {
            Hearts.GetCurrentHeartCount();
            Hearts.UseHeart(2);
        }
        using var app = StartAt(today, folder);
        Assert.Equal(3, Hearts.GetCurrentHeartCount());
        Wait(app, 30);
        Assert.Equal(4, Hearts.GetCurrentHeartCount());
    }

    [Fact]
    public void A_level_that_was_left_by_quitting_costs_a_heart_at_the_next_start()
    {
        using var folder = new TestFolder();
        using (new PlayingApp(folder.Path))
        {
            Assert.Equal(5, Hearts.GetCurrentHeartCount());
            Hearts.SetHeartCheckerForInterruptiveQuit(true);
        }
        using (new PlayingApp(folder.Path)) Assert.Equal(4, Hearts.GetCurrentHeartCount());
        using (new PlayingApp(folder.Path)) Assert.Equal(4, Hearts.GetCurrentHeartCount());
    }
}
