using System.Globalization;
using Utility;

namespace Fennoway.Tests.Game;

public sealed class TimerTests
{
    [Theory]
    [InlineData("0:03:07", "3m 7s", "03:07")]
    [InlineData("0:59:59", "59m 59s", "59:59")]
    [InlineData("1:00:00", "1h", "1h")]
    [InlineData("2:05:00", "2h 5m", "2h 5m")]
    [InlineData("1.00:00:00", "1d", "1d")]
    [InlineData("1.00:05:00", "1d", "1d")]
    [InlineData("3.04:00:00", "3d 4h", "3d 4h")]
    public void What_is_left_is_told_in_short(string left, string shown, string hearts)
    {
        var span = TimeSpan.Parse(left, CultureInfo.InvariantCulture);
        Assert.Equal(shown, span.ToString(TimerManager.GetTimeFormat(span), CultureInfo.InvariantCulture));
        Assert.Equal(hearts, span.ToString(TimerManager.GetHeartTimeFormat(span), CultureInfo.InvariantCulture));
    }

    [Fact]
    public void A_timer_outlives_the_program_and_time_is_added_on_top()
    {
        using var app = new TestApp();
        TimerManager.AddTimeToTimer("HEARTS", 10, useServerTime: false);
        TimerManager.AddTimeToTimer("HEARTS", 30, useServerTime: false);
        Assert.Equal(40, TimerManager.GetTimer("HEARTS")!.Span.TotalMinutes, 0.01);
        Assert.Equal(TimerManager.GetTimer("HEARTS")!.DestTimeString, TimerManager.LoadTimer("HEARTS")!.DestTimeString);

        app.Step(3600);
        Assert.True(TimerManager.GetTimer("HEARTS")!.IsDone);
        TimerManager.AddTimeToTimer("HEARTS", 30, useServerTime: false);
        Assert.Equal(30, TimerManager.GetTimer("HEARTS")!.Span.TotalMinutes, 0.01);

        TimerManager.AddTimeToTimer("HEARTS", int.MaxValue, useServerTime: false);
        var farthest = TimerManager.GetTimer("HEARTS")!.DestTime;
        TimerManager.AddTimeToTimer("HEARTS", int.MaxValue, useServerTime: false);
        Assert.Equal(farthest, TimerManager.GetTimer("HEARTS")!.DestTime);

        SettingsStore.SetString("BROKEN", "{");
        Assert.Null(TimerManager.GetTimer("BROKEN"));
        Assert.Single(app.Failures);
    }

    [Theory]
    [InlineData("2026-03-29T00:45", "2026-03-29T10:00")]
    [InlineData("2026-10-25T00:45", "2026-10-25T11:00")]
    public void A_night_in_which_the_clock_is_changed_takes_no_time_and_gives_none(string universal, string noon)
    {
        using var app = new TestApp();
        Clock.Zone = Zones.WithSummerTime;
        Clock.SetDate(DateTime.Parse(universal, CultureInfo.InvariantCulture));
        TimerManager.AddTimeToTimer("HEARTS", 30, useServerTime: false);
        app.Step(29 * 60);
        Assert.Equal(1, TimerManager.LoadTimer("HEARTS")!.Span.TotalMinutes, 0.1);

        // Older versions stored the player's own time.
        var stored = $"{Clock.Now:yyyy/MM/dd} 12:00:00";
        SettingsStore.SetString("OLD", Json.Write(new SerializedTimer { startTimeString = stored, destTimeString = stored }));
        Assert.Equal(DateTime.Parse(noon, CultureInfo.InvariantCulture), TimerManager.LoadTimer("OLD")!.DestTime);
    }

    [Fact]
    public void A_new_day_and_a_lost_network_are_noticed_once()
    {
        using var app = new TestApp();
        Director.IsDirectorInitialized = true;
        var (days, networks) = (0, new List<bool>());
        DayCheckHelper.onDayChanged += () => days++;
        DayCheckHelper.OnNetworkChanged += networks.Add;
        void Look(double seconds) { app.Step(seconds); DayCheckHelper.Check(); DayCheckHelper.Check(); }

        Look(1);
        Assert.Equal(2, days);
        Device.Info = Device.Info with { Reach = Reach.None };
        Look(0.5);
        Assert.Empty(networks);
        Look(1);
        Look(1);
        Assert.Equal([false], networks);
        Look(TimeSpan.FromDays(1).TotalSeconds);
        Assert.Equal(4, days);
    }
}
