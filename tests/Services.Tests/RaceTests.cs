using System.Text.Json;

namespace Fennoway.Tests.Services;

public sealed class RaceTests : IDisposable
{
    readonly RunningServices services = new();
    readonly OtherPlayer me;

    public RaceTests() => me = services.AddPlayer();

    public void Dispose() => services.Dispose();

    /// <summary>That of the race on offer.</summary>
    string Race => RaceFor(me);
    static string RaceFor(OtherPlayer player) => player.Ask("/ostrel/GetRankings").GetProperty("rankings")[0].Text("rankingId");

    static string Register(string race, string name = "Me") => $$"""{"rankingId":"{{race}}","tier":"1","name":"{{name}}","deviceId":"d"}""";
    static string About(string race, int score = 0) => $$"""{"rankingId":"{{race}}","deviceId":"d","name":"Me","score":{{score}}}""";

    /// <summary>Names in rank order.</summary>
    static string[] Names(JsonElement standings) => [.. standings.EnumerateObject().Select(racer => racer.Name.Split('|')[0])];

    [Fact]
    public void Two_players_who_begin_together_see_each_others_score_and_team()
    {
        var (race, other) = (Race, services.AddPlayer());
        other.Ask("/corvin/teams/create", """{"name":"Bolts","type":"Open","userName":"You","metaData":{"badgeIndex":"3"}}""");
        me.Ask("/ostrel/Register", Register(race));
        Assert.Equal("success", other.Ask("/ostrel/Register", Register(race, "You")).Text("result"));
        other.Ask("/ostrel/Submit", $$"""{"rankingId":"{{race}}","name":"You","score":4}""");

        var standings = me.Ask("/ostrel/GetMyGroup", About(race)).GetProperty("ranking");
        Assert.Equal(5, Names(standings).Length);
        var (first, value) = standings.EnumerateObject().Select(racer => (racer.Name, racer.Value)).First();
        Assert.StartsWith("You", first);
        Assert.Equal((other.Id, 4), (value.Text("userId"), value.GetProperty("score").GetInt32()));
        var team = value.GetProperty("metaData").GetProperty("teamInfo");
        Assert.Equal(("Bolts", 3), (team.Text("teamName"), team.GetProperty("metaData").GetProperty("badgeIndex").GetInt32()));
        var lanes = standings.EnumerateObject().Select(racer => racer.Value.GetProperty("metaData").GetProperty("laneNumber").GetInt32());
        Assert.Equal([1, 2, 3, 4, 5], lanes.Order());
    }

    /// <summary>The last one is new here, and all that is known of them is one long evening.</summary>
    [Theory]
    [InlineData(3, 10)]
    [InlineData(10, 10)]
    [InlineData(30, 10)]
    [InlineData(3, 0)]
    public void Rivals_let_each_player_win_a_third_of_the_races_and_hardly_ever_nothing(int levelsADay, int knownDays)
    {
        const int races = 60;
        int Coins()
        {
            var player = services.AddPlayer();
            player.Ask("/lumeth/players/update", """{"name":"x","score1":1}""");
            services.Now += TimeSpan.FromDays(knownDays);
            player.Ask("/lumeth/players/update", $$"""{"name":"x","score1":{{1 + 10 * levelsADay}}}""");
            var race = RaceFor(player);
            player.Ask("/ostrel/Register", Register(race));
            // The first of the ten is cleared at once.
            services.Now += TimeSpan.FromDays(9d / levelsADay);
            player.Ask("/ostrel/Submit", About(race, 10));
            var reward = player.Ask("/ostrel/ReceiveReward", About(race)).GetProperty("reward");
            return reward.TryGetProperty("coin", out var coin) ? coin.GetInt32() : 0;
        }
        var coins = Enumerable.Range(0, races).Select(_ => Coins()).ToList();
        Assert.InRange(coins.Count(coin => coin == 100), races / 6, races / 2);
        Assert.InRange(coins.Count(coin => coin == 0), 0, races / 12);
    }

    /// <summary>Five players, so that no made-up one drives along.</summary>
    OtherPlayer[] FillGroup(string race)
    {
        OtherPlayer[] all = [me, .. Enumerable.Range(0, 4).Select(_ => services.AddPlayer())];
        foreach (var player in all) Assert.Equal("success", player.Ask("/ostrel/Register", Register(race)).Text("result"));
        return all;
    }

    bool IsOverFor(OtherPlayer player, string race) => player.Ask("/ostrel/GetMyGroup", About(race)).GetProperty("isOver").GetBoolean();

    [Fact]
    public void A_race_is_over_at_the_goal_and_for_the_others_once_all_prizes_are_won()
    {
        var race = Race;
        var all = FillGroup(race);
        foreach (var player in all[1..4])
        {
            Assert.False(IsOverFor(me, race));
            Assert.True(player.Ask("/ostrel/Submit", About(race, 10)).GetProperty("isOver").GetBoolean());
        }
        Assert.True(IsOverFor(me, race));
        me.Ask("/ostrel/Submit", About(race, 10));
        Assert.Equal("not ranked", me.Ask("/ostrel/ReceiveReward", About(race)).Text("reason"));
        Assert.Equal("""{"coin":30}""", all[3].Ask("/ostrel/ReceiveReward", About(race)).GetProperty("reward").GetRawText());
    }

    [Fact]
    public void Who_was_there_first_stays_first_while_playing_on()
    {
        var race = Race;
        var all = FillGroup(race);
        me.Ask("/ostrel/Submit", About(race, 10));
        services.Now += TimeSpan.FromMinutes(5);
        all[1].Ask("/ostrel/Submit", About(race, 10));
        services.Now += TimeSpan.FromMinutes(5);
        var first = me.Ask("/ostrel/Submit", About(race, 11)).GetProperty("rankings").EnumerateObject().First().Value;
        Assert.Equal(me.Id, first.Text("userId"));
    }

    [Theory]
    [InlineData(10, 0)]
    [InlineData(9, 7)]
    public void Nobody_joins_a_race_whose_first_prize_is_gone_or_nearly_so(int score, int hoursAgo)
    {
        var (race, other) = (Race, services.AddPlayer());
        other.Ask("/ostrel/Register", Register(race, "You"));
        other.Ask("/ostrel/Submit", About(race, score));
        services.Now += TimeSpan.FromHours(hoursAgo);
        var standings = me.Ask("/ostrel/Register", Register(race)).GetProperty("rankingGroup");
        Assert.All(standings.EnumerateObject(), racer => Assert.Equal(0, racer.Value.GetProperty("score").GetInt32()));
    }

    [Fact]
    public void Whoever_begins_anew_after_deleting_the_account_meets_no_rivals_with_a_head_start()
    {
        var (race, other) = (Race, services.AddPlayer());
        other.Ask("/ostrel/Register", Register(race, "You"));
        services.Now += TimeSpan.FromHours(5);
        other.Ask("/thessil/DeleteId");
        var remaining = me.Ask("/ostrel/Register", Register(race)).GetProperty("remainingTime").GetInt32();
        Assert.Equal(14, TimeSpan.FromSeconds(remaining).TotalDays, 0.01);
    }

    [Fact]
    public void A_race_joined_on_the_last_evening_of_the_season_takes_two_weeks_like_any_other()
    {
        services.Now = new(2026, 1, 11, 23, 0, 0, TimeSpan.Zero);
        var race = Race;
        FillGroup(race);
        services.Now += TimeSpan.FromDays(13.9);
        Assert.False(IsOverFor(me, race));
        var ends = me.Ask("/ostrel/GetRankingDocuments").GetProperty("rankings")[0].GetProperty("endTime").GetDateTimeOffset();
        Assert.Equal(new(2026, 1, 25, 23, 0, 0, TimeSpan.Zero), ends, TimeSpan.FromMinutes(1));
        me.Ask("/ostrel/Submit", About(race, 10));
        Assert.Equal("""{"coin":100}""", me.Ask("/ostrel/ReceiveReward", About(race)).GetProperty("reward").GetRawText());
        Assert.Equal("", me.Refusal("/ostrel/Confirm", About(race)));
        Assert.NotEqual(race, Race);
    }

    [Fact]
    public void Who_leads_short_of_the_goal_wins_nothing()
    {
        var race = Race;
        FillGroup(race);
        me.Ask("/ostrel/Submit", About(race, 3));
        // One that was late on its way.
        var first = me.Ask("/ostrel/Submit", About(race, 2)).GetProperty("rankings").EnumerateObject().First().Value;
        Assert.Equal((me.Id, 3), (first.Text("userId"), first.GetProperty("score").GetInt32()));
        services.Now += TimeSpan.FromDays(15);
        Assert.Equal("not ranked", me.Ask("/ostrel/ReceiveReward", About(race)).Text("reason"));
    }

    [Fact]
    public void A_race_joined_while_the_clock_was_ahead_holds_nobody_up()
    {
        services.Now += TimeSpan.FromDays(20);
        me.Ask("/ostrel/Register", Register(Race));
        services.Now -= TimeSpan.FromDays(20);
        Assert.Equal("user not found", me.Refusal("/ostrel/GetRankingDocuments", ""));
        Assert.Equal("success", me.Ask("/ostrel/Register", Register(Race)).Text("result"));
    }

    [Fact]
    public void A_race_lives_from_the_invitation_to_the_next_one()
    {
        var race = Race;
        Assert.Equal("user not found", me.Refusal("/ostrel/GetRankingDocuments", ""));
        Assert.Equal("Me", Names(me.Ask("/ostrel/Register", Register(race)).GetProperty("rankingGroup"))[0]);
        Assert.Equal("In a group", me.Ask("/ostrel/Register", Register(race)).Text("result"));
        Assert.Equal("Ranking is still ongoing", me.Refusal("/ostrel/ReceiveReward", About(race)));

        Assert.Equal("Me", Names(me.Ask("/ostrel/Submit", About(race, 10)).GetProperty("rankings"))[0]);
        var documents = me.Ask("/ostrel/GetRankingDocuments");
        Assert.Equal(race, documents.GetProperty("rankings")[0].Text("rankingId"));
        Assert.True(documents.GetProperty("groups")[0].GetProperty("isOver").GetBoolean());
        for (var i = 0; i < 2; i++)
            Assert.Equal("""{"coin":100}""", me.Ask("/ostrel/ReceiveReward", About(race)).GetProperty("reward").GetRawText());
        Assert.Equal(race, me.Ask("/ostrel/GetReward").GetProperty("rankingIds")[0].GetString());

        Assert.Equal("", me.Refusal("/ostrel/Confirm", About(race)));
        Assert.Equal("rewards have been claimed by the user", me.Refusal("/ostrel/ReceiveReward", About(race)));
        Assert.Equal("success", me.Ask("/ostrel/Register", Register(race)).Text("result"));
        Assert.Equal("Ranking is still ongoing", me.Refusal("/ostrel/ReceiveReward", About(race)));
    }
}
