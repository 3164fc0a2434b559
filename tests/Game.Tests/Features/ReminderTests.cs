using HeartSystem;
using Record;

namespace Fennoway.Tests.Game;

public class ReminderTests
{
    /// <summary>Day and hour of each note that the phone was told of, from today's midnight.</summary>
    static string[] Notes(Func<string, bool>? which = null) => [.. Phone.Calls
        .Where(call => call.Method == "registNotification" && (which == null || which((string)call.Arguments[0]!)))
        .Select(call => DateTime.Parse((string)call.Arguments[2]!, System.Globalization.CultureInfo.InvariantCulture) - Clock.Now.Date)
        .Select(time => $"{time.Days}d {time.Hours}h")];

    [Theory]
    [InlineData(0, "1d 22h, 2d 22h, 3d 22h, 4d 22h, 5d 22h, 6d 22h, 7d 22h, 3d 18h, 7d 18h")]
    [InlineData(5, "1d 22h, 2d 22h, 3d 18h, 7d 18h")]
    [InlineData(7, "3d 18h, 7d 18h")]
    public void The_first_week_has_a_note_each_evening_and_each_visit_two_later_ones(int daysAfterInstall, string notes)
    {
        using var app = new PlayingApp();
        app.Step(daysAfterInstall * 86400d);
        AlarmManager.Instance.RegisterAlarms();
        Assert.Equal(notes, string.Join(", ", Notes()));

        AlarmManager.Instance.RegisterAlarms();
        Assert.Equal(notes.Split(", ").Length, Pexmora.Alarm.AlarmCount);
        AlarmManager.Instance.ToggleAlarms(false);
        Assert.Equal(0, Pexmora.Alarm.AlarmCount);
    }

    [Fact]
    public void In_the_background_missing_hearts_are_announced_whatever_the_switch_says()
    {
        using var app = new PlayingApp();
        Director.IsDirectorInitialized = true;
        PlayerInfo.EnableNotify = false;
        AlarmManager.Instance.RegisterAlarms();
        app.Host.Pause(true);
        Assert.Empty(Notes());
        app.Host.Pause(false);

        HeartManager.Instance.UseHeart(2);
        app.Host.Pause(true);
        Assert.Equal(["0d 13h"], Notes(text => text == "Your lives are full! ❤❤❤❤❤ Come and play now!"));
        app.Host.Pause(false);
        Assert.Equal(0, Pexmora.Alarm.AlarmCount);
        Assert.Empty(app.Failures);
    }

    [Fact]
    public void A_game_that_is_put_aside_while_it_starts_stays_well()
    {
        using var app = new TestApp();
        app.Host.Pause(true);
        app.Host.Pause(false);
        Assert.Empty(app.Failures);
    }
}
