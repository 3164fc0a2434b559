using System.Text.Json;
using KestromPlatform.Ostrel;
using KestromPlatform.OstrelRace.Template;
using Environment = KestromPlatform.KelvarConfig.Environment;
using JsonConverter = KestromPlatform.KelvarConfig.JsonConverter;

namespace Fennoway.Tests.Game;

public class RaceRuleTests
{
    static RankingDocument Ranking(string json) => JsonConverter.Deserialize<RankingDocument>(json)!;

    [Theory]
    [InlineData("80, 140", 79, 1)]
    [InlineData("80, 140", 80, 2)]
    [InlineData("80, 140", 139, 2)]
    [InlineData("80, 140", 140, 3)]
    [InlineData("80, 40", 50, 1)]
    [InlineData("", 500, 1)]
    public void Who_has_cleared_as_many_levels_races_in_the_same_tier(string bounds, int cleared, int tier)
    {
        using var app = new TestHost();
        Record.PlayerInfo.HighestClearedLevelIndex = cleared - 1;
        Assert.Equal(tier, new OstrelRaceUser().GetTier(Ranking($$"""{"tierClassificationInfo":[{{bounds}}]}""")));
    }

    /// <summary>The player has to see how the last one ended before they can join the next.</summary>
    [Fact]
    public void The_oldest_race_of_the_game_comes_first()
    {
        using var app = new TestHost();
        RankingDocument[] offers =
        [
            Ranking("""{"rankingId":"velkrit-race-5","seasonNumber":5,"rankingType":"race"}"""),
            Ranking("""{"rankingId":"velkrit-race-4","seasonNumber":4,"rankingType":"race"}"""),
            Ranking("""{"rankingId":"velkrit-race-3","seasonNumber":3,"rankingType":"rush"}"""),
            Ranking("""{"rankingId":"other-race-2","seasonNumber":2,"rankingType":"race"}"""),
        ];
        Assert.Equal("velkrit-race-4-4", new OstrelRaceUser().SelectRanking(offers)?.rankingUniqueId);
        Assert.Null(new OstrelRaceUser().SelectRanking(offers[2..]));
    }

    [Fact]
    public void An_offer_is_read_with_what_the_game_does_not_know_and_without_what_is_missing()
    {
        var offer = Backend.FakeCallRestApiForGetRankings()!.rankings!.Single();
        Assert.Equal(("rush-1-0", 200, new DateTime(2023, 3, 28)), (offer.rankingUniqueId, offer.rewardInfo!["1"]["coin"], offer.endTime));
    }

    [Theory]
    [InlineData("""{"goal":12,"minimumLevelToClaimReward":{"1":8}}""", 12, 8)]
    [InlineData("""{"goal":"12","minimumLevelToClaimReward":{"1":"8"}}""", 15, 8)]
    [InlineData("""{"minimumLevelToClaimReward":{"2":8}}""", 15, 15)]
    [InlineData("null", 15, 15)]
    public void The_race_names_its_goal_and_what_it_takes_to_win_something(string metaData, int goal, int least)
    {
        using var app = new TestHost();
        var ranking = Ranking($$"""{"metaData":{{metaData}}}""");
        Assert.Equal((goal, least), (OstrelRaceDataHelper.GetMaxScore(ranking), OstrelRaceDataHelper.GetMinimumScoreToRequireReward(ranking, new OstrelRaceUser())));
    }

    [Fact]
    public void The_last_offer_is_known_after_a_restart_even_without_a_network()
    {
        using var folder = new TestFolder();
        using (var first = new TestHost(folder.Path))
            OstrelRaceHelper.CachedRankingDocument = Ranking("""{"rankingId":"velkrit-race-5","metaData":{"goal":7},"endTime":"2026-01-12T00:00:00.000Z"}""");
        using var second = new TestHost(folder.Path);
        Assert.Equal(new DateTime(2026, 1, 12), OstrelRaceHelper.CachedRankingDocument?.endTime);

        using var third = new TestHost();
        SettingsStore.SetString("OstrelRaceHelper_CachedRanking_velkrit-race", "{");
        Assert.Null(OstrelRaceHelper.CachedRankingDocument);
    }

    [Fact]
    public void How_a_race_stood_is_known_after_a_journey()
    {
        using var folder = new TestFolder();
        var end = new DateTime(2026, 1, 12, 9, 0, 0);
        using (var first = new TestApp(folder.Path))
        {
            Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("east", TimeSpan.FromHours(9), null, null);
            new LeaderboardPrefs(Environment.Production).Set("velkrit-race", new LeaderboardData
            {
                localEndTime = end, tier = 2, itemDatas = [OstrelRaceItemData.Create("Mina", new LeaderboardValue { userId = "a", score = 3 }, 1)],
            });
        }
        using var second = new TestApp(folder.Path);
        Clock.Zone = TimeZoneInfo.Utc;
        var stood = new LeaderboardPrefs(Environment.Production).Get("velkrit-race");
        Assert.Equal((end.AddHours(-9), 2, "Mina", 3), (stood!.localEndTime, stood.tier, stood.itemDatas[0].Name, stood.itemDatas[0].Score));
    }

    [Fact]
    public void Things_won_go_into_the_wallet_and_unknown_ones_are_told()
    {
        using var app = new PlayingApp();
        var before = Owned.GetItemCount("heart");
        Assert.True(OstrelRaceHelper.GainRewardItem(new() { ["coin"] = 100, ["heart"] = 2 }));
        Assert.Equal(before + 2, Owned.GetItemCount("heart"));
        Assert.Single(app.Failures);
        Assert.False(OstrelRaceHelper.GainRewardItem([]));
    }

    [Fact]
    public void A_season_is_written_as_the_service_reads_it()
    {
        var season = OstrelRaceDataCreateParam.CreateVelkritDefault(isTest: false);
        Assert.Throws<ArgumentException>(() => OstrelRaceServerData.CreateData(season));
        season.seasonNumber = 7;
        season.startTime = season.endTime = season.lastJoinTime = season.lastTableCreateTime = new(1970, 1, 2, 0, 0, 0);

        var json = JsonConverter.Serialize(OstrelRaceServerData.CreateData(season));
        Assert.Contains("""
            "startTime":{"$date":{"$numberLong":"86400000"}}
            """, json);
        Assert.Contains("""
            "metaData":{"goal":10,"dummyMinimumStepSizes":{"1":[1,1,2,3],"2":[1,1,2,3],"3":[1,1,2,3]}
            """, json);
        Assert.Equal(
            ["rankingId", "seasonNumber", "rankingType", "rewardInfo", "groupSizeInfo", "tierGroupMap", "tierGroupCapacityMap", "tierClassificationInfo",
                "startTime", "endTime", "dummyTime", "lastTimeToJoin", "lastTimeToCreateTable", "metaData", "isAlive", "isJoinable", "scheduler",
                "dummyStartScores", "dummyEndScores", "dummyCounts", "dummyUpdateSteps"],
            JsonDocument.Parse(json).RootElement.EnumerateObject().Select(member => member.Name));
    }
}
