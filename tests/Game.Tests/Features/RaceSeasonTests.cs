namespace Fennoway.Tests.Game;

public class RaceSeasonTests
{
    [Fact]
    public void Only_a_later_season_begins_its_counts_anew_and_is_told()
    {
        using var app = new TestApp();
        Profile.SetUserLv(Profile.ENABLE_CHEAT);
        var race = OstrelRaceManager.Instance;
        foreach (var (season, races) in new[] { (3, 0), (3, 1), (2, 2), (4, 0) })
        {
            race.CurrentSeasonNumber = season;
            Assert.Equal((season, races), (race.CurrentSeasonNumber, race.CurrentSeasonRestartCount));
            race.ResetRace();
        }
        race.ProgressLog("Skelvane_in", "bannericon");
        Assert.Equal(
            ["Skelvane_open, 0, -, -, -, -, -, -1", "Skelvane_open, 2, -, -, -, -, -, -1", "Skelvane_in, 4, 0, 0/5, 0, 2, bannericon, -1"],
            app.Lines.Select(line => line.Text).Where(text => text.StartsWith("Skelvane", StringComparison.Ordinal)));
    }
}
