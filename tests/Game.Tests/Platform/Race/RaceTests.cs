using KestromPlatform.Ostrel;
using KestromPlatform.OstrelRace.Template;
using KestromPlatform.Thessil;
using static KestromPlatform.OstrelRace.Template.LeaderBoardState;

namespace Fennoway.Tests.Game;

public sealed class RaceTests : IDisposable
{
    readonly RunningServices services = new();
    readonly TestFolder folder = new();

    public void Dispose()
    {
        services.Dispose();
        folder.Dispose();
    }

    RaceApp Start() => new(services, folder.Path);

    [Theory]
    [InlineData(10, 100)]
    [InlineData(3, null)]
    public void A_race_from_the_offer_to_the_next_one(int levels, int? coins)
    {
        using var app = Start();
        var offer = app.Look();
        Assert.Equal((NotJoined, true, 10), (RaceApp.StateOf(offer), OstrelRaceDataHelper.IsJoinAble(offer.RankingDocument), OstrelRaceHelper.MaxScore));
        Assert.Null(app.Submit()); // who is in no race makes no points

        Assert.Equal(JoinResultType.Success, app.Join());
        Assert.Equal(JoinResultType.AlreadyJoined, app.Join());
        for (var level = 1; level < levels; level++) Assert.Equal(level, app.Submit());
        var running = app.Look();
        Assert.Equal((Progressing, null), (RaceApp.StateOf(running), running.ReceiveRewardResult));
        Assert.False(app.Receive(OstrelRaceHelper.ConfirmAsync()));
        Assert.Equal(Progressing, RaceApp.StateOf(app.Look()));

        Assert.Equal(levels, app.Submit());
        // Nobody who has reached the goal need wait for the end.
        if (coins == null) services.Now += TimeSpan.FromDays(15);
        for (var i = 0; i < 2; i++) // looking at the prize doesn't take it
        {
            var over = app.Look();
            Assert.Equal((Finished, coins), (RaceApp.StateOf(over), CoinsIn(over.ReceiveRewardResult!.rewardInfo)));
            Assert.Equal(coins, CoinsIn(OstrelRaceDataHelper.GetMyReceivableReward(over, OstrelRaceHelper.User)));
        }
        Assert.True(app.Receive(OstrelRaceHelper.ConfirmAsync()));
        var next = app.Look();
        Assert.Equal((NotJoined, true), (RaceApp.StateOf(next), OstrelRaceDataHelper.IsJoinAble(next.RankingDocument)));
        Assert.Equal(JoinResultType.Success, app.Join());
        Assert.Empty(app.Failures);
    }

    static int? CoinsIn(Dictionary<string, int>? reward) => reward?.TryGetValue("coin", out var coins) == true ? coins : null;

    [Fact]
    public void Whoever_finds_three_others_at_the_goal_has_lost()
    {
        using var app = Start();
        app.Join();
        var race = app.Look().RankingDocument!.rankingId;
        var others = Enumerable.Range(0, 3).Select(_ => services.AddPlayer()).ToList();
        foreach (var question in new[] { "Register", "Submit" })
            others.ForEach(other => other.Ask("/ostrel/" + question, $$"""{"rankingId":"{{race}}","tier":"1","name":"Fast","score":10}"""));
        var over = app.Look();
        Assert.Equal((Finished, ReceiveRewardResultType.SuccessButNotRanked), (RaceApp.StateOf(over), over.ReceiveRewardResult?.result));
        Assert.True(OstrelRaceDataHelper.GetMyItemData(over.LeaderboardData)?.Rank > 3);
    }

    [Fact]
    public void A_race_may_end_in_the_hour_that_spring_skips()
    {
        using var app = Start();
        Clock.Zone = Zones.WithSummerTime;
        Clock.SetDate(new DateTime(2026, 3, 22, 1, 30, 0));
        Assert.Equal(JoinResultType.Success, app.Join());
        Assert.Equal(1, app.Submit());
        Assert.Empty(app.Failures);
    }

    /// <summary>Each cleared level counts, whether the service has heard of it or not.</summary>
    [Fact]
    public void Points_made_without_a_network_arrive_as_soon_as_anybody_looks()
    {
        using (var app = Start())
        {
            app.Join();
            app.Submit();
            services.Stop();
            Assert.Null(app.Submit());
            Assert.Null(app.Submit());
            services.StartAgain();
            Assert.Equal(3, RaceApp.ScoreIn(app.Look().LeaderboardData));
            Assert.Equal(4, app.Submit());

            services.Drop("/ostrel/Submit");
            OstrelRaceHelper.SubmitAsync().Forget();
        } // the game is closed before anybody has answered
        using var next = Start();
        Assert.Equal(5, RaceApp.ScoreIn(next.Look().LeaderboardData));
    }

    [Fact]
    public void Another_account_brings_its_own_race_and_the_same_one_keeps_every_point()
    {
        using (var there = new RaceApp(services))
        {
            there.Join();
            services.Drop("/ostrel/Submit");
            there.Submit();
            Assert.Equal((LoginResult.Success, 2), (there.LogInElsewhere(), there.Submit()));
        }
        services.Now += TimeSpan.FromHours(7); // another group
        using (var here = Start()) here.Join();

        var late = new TaskCompletionSource();
        services.Delay("/ostrel/GetRankingDocuments", late.Task);
        var before = Asked();
        using var again = Start();
        var look = OstrelRaceHelper.GetOstrelRaceDataAsync(isForceUpdate: false);
        again.Meanwhile(() => Asked() > before);
        Assert.Equal((LoginResult.SuccessWithResolveDuplicateLogin, 2), (again.LogInElsewhere(), RaceApp.ScoreIn(again.Receive(look).LeaderboardData)));
        late.SetResult(); // what the service says of the former player
        again.Receive(OstrelHelperImpl.GetRankingDocuments());
        Assert.Equal(2, RaceApp.ScoreIn(again.Receive(OstrelRaceHelper.GetLeaderboardDataAsync(forceUpdate: false))));

        int Asked() => services.Calls.Count(call => call.Path == "/ostrel/GetRankingDocuments");
    }

    [Theory]
    [InlineData("/ostrel/UpdateDeviceId", """{"result":"failure"}""", false)]
    [InlineData("/ostrel/GetRankingDocuments", "", false)]
    [InlineData("/ostrel/GetRankingDocuments", """{"result":"failure","reason":"busy"}""", false)]
    [InlineData("/ostrel/GetRankingDocuments", """{"result":"success","rankings":[null]}""", false)]
    [InlineData("/ostrel/GetRankingDocuments", """{"result":"success"}""", true)]
    public void Whatever_the_service_says_at_the_start_nobody_waits_for_ever_and_who_asks_again_can_join(string path, string answer, bool canJoin)
    {
        services.Answer(path, answer);
        using var app = Start();
        Assert.Equal(canJoin ? JoinResultType.Success : JoinResultType.FailInitialize, app.Join());
        Assert.Equal(canJoin, app.Look().RankingDocument != null);
        OstrelHelper.ReconnectAsync().Forget();
        Assert.Equal(canJoin ? JoinResultType.AlreadyJoined : JoinResultType.Success, app.Join());
    }

    [Theory]
    [InlineData("""{"result":"failure","reason":"No Ranking Available"}""", JoinResultType.FailNoRankingAvailable)]
    [InlineData("""{"result":"failure","reason":"Cannot register to this ranking"}""", JoinResultType.FailCannotRegisterToThisRanking)]
    [InlineData("""{"result":"failure","reason":""}""", JoinResultType.FailServerException)]
    [InlineData("""{"result":"failure"}""", JoinResultType.FailUnknownReasonCase)]
    [InlineData("""{"result":"SUCCESS"}""", JoinResultType.FailUnknownResultCase)]
    [InlineData("<html>", JoinResultType.FailRegisterIsNull)]
    public void Who_is_refused_is_in_no_race(string answer, JoinResultType expected)
    {
        using var app = Start();
        services.Answer("/ostrel/Register", answer);
        Assert.Equal((expected, NotJoined), (app.Join(), RaceApp.StateOf(app.Look())));
    }

    [Fact]
    public void Whoever_stops_looking_changes_nothing_and_hears_nothing()
    {
        using var app = Start();
        app.Join();
        app.Look();
        var told = 0;
        OstrelRaceHelper.OnOstrelRaceDataCalled += _ => told++;

        var (answer, leave) = (new TaskCompletionSource(), new CancellationTokenSource());
        services.Delay("/ostrel/GetMyGroup", answer.Task);
        var look = OstrelRaceHelper.GetOstrelRaceDataAsync(isForceUpdate: true, leave.Token);
        app.Steps(3);
        leave.Cancel();
        app.Meanwhile(() => look.IsCompleted);
        answer.SetResult();
        Assert.Equal((true, 0, Progressing), (look.IsCanceled, told, RaceApp.StateOf(OstrelRaceHelper.LatestData!)));
        Assert.Empty(app.Failures);
    }

    [Fact]
    public void Who_looks_during_a_submit_sees_what_it_has_changed()
    {
        using var app = Start();
        app.Join();
        var answer = new TaskCompletionSource();
        services.Delay("/ostrel/Submit", answer.Task);
        var submit = OstrelRaceHelper.SubmitAsync();
        var look = OstrelRaceHelper.GetOstrelRaceDataAsync(isForceUpdate: true);
        app.Steps(10);
        Assert.False(look.IsCompleted);
        answer.SetResult();
        Assert.Equal(1, RaceApp.ScoreIn(app.Receive(look).LeaderboardData));
        Assert.True(submit.IsCompleted);
    }

    [Fact]
    public void The_places_are_those_of_the_answer_and_names_end_at_the_stroke()
    {
        using var app = Start();
        services.Answer("/ostrel/Register", """
            {"result":"In a group","remainingTime":60,"group":{"_id":"g","tier":2},"rankingGroup":{
              "Mina|7":{"userId":"a","score":3,"metaData":{"laneNumber":"4","teamInfo":{"teamId":"t","teamName":"Bolts","metaData":{"badgeIndex":5}}}},
              "Jo":{"userId":"me","score":9,"metaData":{"laneNumber":2,"teamInfo":{"teamId":"","metaData":{"badgeIndex":-1}}}},
              "Al|Mina":null}}
            """.Replace("\"me\"", $"\"{ThessilHelper.UserId}\""));
        Assert.Equal(JoinResultType.AlreadyJoined, app.Join());
        var racers = app.Receive(OstrelRaceHelper.GetLeaderboardDataAsync(forceUpdate: false))!;
        Assert.Equal(("g", 2, Clock.Now.AddSeconds(60)), (racers.groupId, racers.tier, racers.localEndTime));
        Assert.Equal(
            [("Mina", 1, 3, 4, "Bolts", 5, true, false), ("Jo", 2, 9, 2, "", 0, false, true)],
            racers.itemDatas.Take(2).Cast<OstrelRaceItemData>().Select(racer => (racer.Name!, racer.Rank, racer.Score, racer.LaneNumber,
                racer.TeamName!, racer.TeamBadgeIndex, racer.HasTeam, racer.IsMe)));
    }
}
