using System.Text.Json;
using KestromPlatform.Ostrel;
using KestromPlatform.OstrelRace.Template;
using Popups;

namespace Fennoway.Tests.Game;

public sealed class RaceBannerTests : IDisposable
{
    readonly TestApp app = new();
    readonly OstrelRacePopupBannerProgress banner = OstrelRacePopupBannerProgress.Build();

    public RaceBannerTests() => app.Root.Holds(banner);
    public void Dispose() => app.Dispose();

    /// <summary>In the order of their ranks: in which lane each drives, and their score.</summary>
    void Show(params (int Lane, int Score)[] racers) => banner.SetData(new LeaderboardData
    {
        itemDatas = [.. racers.Select((racer, i) => OstrelRaceItemData.Create($"{racer.Lane}",
            new LeaderboardValue { userId = $"{racer.Lane}", score = racer.Score, metaData = new() { ["laneNumber"] = JsonSerializer.SerializeToElement(racer.Lane) } }, i + 1))],
    });

    [Theory]
    [InlineData(0, 0, 0, 0, 0)]
    [InlineData(9, 9, 9, 9, 9)]
    [InlineData(10, 9, 3, 0, 0)]
    [InlineData(10, 10, 10, 9, 0)]
    [InlineData(12, 10, 10, 10, 10)]
    public void Karts_stand_apart_behind_the_line_until_they_have_reached_the_goal(params int[] scores)
    {
        Show([.. scores.Select((score, i) => (i + 1, score))]);
        var (places, line) = (banner.bannerUserList.Select(user => user.Node.Anchored.X).ToArray(), banner.Node.Find("Goal")!.Anchored.X);
        Assert.All(places.Zip(places.Skip(1)), pair => Assert.True(pair.First - pair.Second > 103.9));
        Assert.Equal(scores.Select(score => score >= 10), places.Select(place => place > line));
        Assert.All(places, place => Assert.InRange(place, -272, 272));
    }

    [Fact]
    public void A_rival_who_is_overtaken_keeps_their_colour()
    {
        Show((1, 3), (2, 2), (3, 1), (4, 0), (5, 0));
        var before = Colors();
        Assert.Equal(5, before.Values.Distinct().Count());
        Show((4, 5), (3, 4), (1, 3), (5, 3), (2, 2));
        Assert.Equal(before.OrderBy(racer => racer.Key), Colors().OrderBy(racer => racer.Key));

        Dictionary<string, Picture?> Colors() => banner.bannerUserList.ToDictionary(
            user => user.Node.AllBelow<Label>()[0].Text, user => user.Node.AllBelow<KartHandler>().Single().Node.AllBelow<Image>()[^1].Picture);
    }
}
