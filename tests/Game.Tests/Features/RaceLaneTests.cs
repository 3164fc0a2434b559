using KestromPlatform.Ostrel;
using KestromPlatform.OstrelRace.Template;
using Popups;

namespace Fennoway.Tests.Game;

public class RaceLaneTests
{
    [Theory]
    [InlineData(5, 12, "5/12")]
    [InlineData(13, 12, "12/12")]
    public void A_racer_drives_to_their_score_and_only_then_counts_as_seen_there(int score, int goal, string shown)
    {
        using var app = new TestApp();
        var lane = OstrelRaceProgressPopupRaceLine.Build(0);
        app.Root.Holds(lane);
        var racer = OstrelRaceItemData.Create("Mina", new LeaderboardValue { userId = "a", score = score }, 1);

        var leave = new CancellationTokenSource();
        lane.SetData(racer, 0, goal, leave.Token).Forget();
        app.Steps(60);
        Assert.EndsWith($"/{goal}", Score());
        leave.Cancel();
        app.Steps(120);
        Assert.Equal(0, OstrelRaceManager.GetLastShownScore(0));

        lane.SetData(racer, 0, goal, default).Forget();
        app.Steps(120);
        Assert.Equal((shown, score), (Score(), OstrelRaceManager.GetLastShownScore(0)));

        string Score() => lane.Node.AllBelow<Label>().Single(label => label.Text.Contains('/')).Text;
    }
}
