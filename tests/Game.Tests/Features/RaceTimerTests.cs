using KestromPlatform.Ostrel;
using KestromPlatform.OstrelRace.Template;

namespace Fennoway.Tests.Game;

public class RaceTimerTests
{
    [Theory]
    [InlineData("3.05:00:00", "3 Days", "3 Days")]
    [InlineData("1.00:00:01.5", "1 Day", "23:59:59")]
    [InlineData("00:00:02", "00:00:02", "Finished")]
    [InlineData("-00:00:05", "Finished", "Finished")]
    public void What_is_left_of_the_race(string left, string atFirst, string twoSecondsLater)
    {
        using var app = new TestApp();
        var (timer, ends) = (OstrelRaceTimer.Build(), 0);
        timer.OnTimerFinished += () => ends++;
        app.Root.Holds(timer);
        timer.Show(new OstrelRaceData(null, new LeaderboardData { localEndTime = Clock.Now + TimeSpan.Parse(left) }));
        Assert.Equal(atFirst, timer.timerTMP.Text);
        app.Steps(125);
        Assert.Equal((twoSecondsLater, left == "00:00:02" ? 1 : 0), (timer.timerTMP.Text, ends));
    }
}
