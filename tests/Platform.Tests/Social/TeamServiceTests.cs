using System.Text;
using KestromPlatform.AnalyticsBase;
using KestromPlatform.Corvin;
using KestromPlatform.Corvin.Database.DromelServer;
using KestromPlatform.Thessil;
using static KestromPlatform.Corvin.DBErrorCode;

namespace Fennoway.Tests.Platform;

public sealed class TeamServiceTests : IDisposable
{
    readonly TeamTable app = new();

    public void Dispose() => app.Dispose();

    /// <summary>By their very texts, each for its operation.</summary>
    [Theory]
    [InlineData("Join", "already a registered member.", AlreadyExistUID)]
    [InlineData("Promote", "already a registered member.", AlreadyHasJoinedTeam)]
    [InlineData("Join", "There is a limit on the number of team members.", TeamIsFull)]
    [InlineData("Join", "user is included in the blacklist.", KickedMemberID)]
    [InlineData("Join", "user level smaller than the required level", LevelIsNotEnough)]
    [InlineData("Kick", "user not found.", NotExistUserID)]
    [InlineData("Kick", "user not found", UnknownError)]
    [InlineData("Kick", "Not authorized", UnknownError)]
    [InlineData("Promote", "user not found", NotExistUserID)]
    [InlineData("Promote", null, UnknownError)]
    public void A_refusal_says_why(string operation, string? reason, DBErrorCode code)
    {
        var path = operation switch { "Join" => "create", "Promote" => "updateRank", _ => "delete" };
        app.Server.Answer("/teams/members/" + path, Json.Write(new { result = "failure", reason }));
        Assert.Equal(code, app.Receive(operation switch
        {
            "Join" => app.Team.JoinTeamAsync("t1", "list"),
            "Promote" => app.Team.PromoteMemberAsync("ann"),
            _ => app.Team.KickMemberAsync("ann", "Ann"),
        }).error);
    }

    [Fact]
    public void Nothing_is_asked_without_a_network_or_a_session()
    {
        ThessilHelper.CurrentState = LoginState.TryConnect;
        Assert.Equal(NotInitialized, app.Await(app.Team.UploadMyTeamMemberMetaDataAsync()).error);
        Assert.Equal(NoInternetConnection, app.Await(app.Team.ChangeNameAsync("Mo")).error);
        Assert.Empty(app.Await(app.Team.GetTeamListAsync(null, 10, false)).data.Teams);
        ThessilHelper.CurrentState = LoginState.Connected;
        app.Team.NetworkStateChanged(false);
        Assert.Equal(NoInternetConnection, app.Await(app.Team.JoinTeamAsync("t1", "list")).error);
        Assert.Equal("Mia", app.Team.MyData.Name);
        Assert.Empty(app.Server.Calls);
    }

    [Fact]
    public void A_new_name_is_known_before_the_service_has_heard_of_it()
    {
        var told = new List<string?>();
        TeamDBController.OnMyDataValueChanged.AddListener((user, _) => told.Add(user.Name));
        var change = app.Team.ChangeNameAsync("Mo");
        Assert.Equal(["Mo"], told);
        Assert.Equal(UserNotJoinTeam, app.Await(change).error);
    }

    [Fact]
    public void A_cached_answer_belongs_to_its_question()
    {
        app.Answer("/teams/read", """ "team":{"_id":"a"} """);
        Assert.Equal("a", Read("a"));
        app.Answer("/teams/read", """ "team":{"_id":"b"} """);
        Assert.Equal(("a", "b"), (Read("a"), Read("b")));
        app.Step(1);
        app.Answer("/teams/read", """ "team":{"_id":"b","name":"new"} """);
        Assert.Equal("new", app.Receive(app.Team.GetTeamInfoAsync("b", false)).data.Name);

        app.Answer("/teams/list", """ "capacity":30,"teams":[{"_id":"1"},{"_id":"2","blacklist":["me"]},{"_id":"3"}] """);
        Assert.Equal("1 3", List("KR", 3));
        Assert.Equal("1", List("KR", 2));
        Assert.Equal("1", List("KR", 2));
        Assert.Equal("1 3", List("US", 3));
        Assert.Equal(3, app.CallsTo("/teams/list"));

        string? Read(string team) => app.Receive(app.Team.GetTeamInfoAsync(team, false)).data.UId;
        string List(string country, int count) => string.Join(' ', app.Receive(app.Team.GetTeamListAsync(country, count, false)).data.Teams.Select(team => team.UId));
    }

    [Fact]
    public void What_a_leader_changes_counts_once_the_service_has_taken_it()
    {
        app.Join();
        app.Refuse("/teams/update", "not authorized");
        Assert.Equal((NoAuthority, 1, 0, false), Edit());
        app.Answer("/teams/update", "\"reason\":null");
        Assert.Equal((None, 7, 12, true), Edit());
        Assert.Equal("""{"teamId":"t1","description":"We drive","type":"Private","requiredLevel":12,"apikey":"my session","metaData":{"badgeIndex":"7"}}""", LastBody);

        (DBErrorCode, int, int, bool) Edit()
        {
            var error = app.Receive(app.Team.EditTeamAsync(badgeIndex: 7, "We drive", isClosed: true, minLevel: 12)).error;
            return (error, app.Team.TeamData.BadgeIndex, app.Team.TeamData.MinLevel, app.Team.TeamData.IsClosed);
        }
    }

    [Fact]
    public void Levels_and_crowns_are_kept_without_a_team_and_told_to_one()
    {
        Assert.Equal(UserNotJoinTeam, app.Await(app.Team.UpdateMyScoreAsync(12, 3)).error);
        Assert.Equal((12, 3), (app.Me.Level, app.Me.Crown));
        app.Join();
        app.Me.Crown = 4;
        app.Answer("/teams/members/updateScore", "\"reason\":null");
        Assert.Equal(None, app.Receive(app.Team.UpdateMyScoreAsync(13, -1)).error);
        Assert.Equal("""{"targetUserId":"me","userName":"Mia","teamId":"t1","score1":13,"score2":4,"apikey":"my session"}""", LastBody);
    }

    string LastBody => Encoding.UTF8.GetString(app.Server.Calls[^1].Body);

    /// <summary>Nothing is thrown at who asks.</summary>
    [Theory]
    [InlineData(""" "members":[null] """)]
    [InlineData(""" "team":7 """)]
    public void Nonsense_is_a_failure_like_others(string answer)
    {
        app.Answer("/teams/read", answer);
        Assert.Equal(UnknownError, app.Receive(app.Team.GetTeamInfoAsync("t1", false)).error);
    }

    [Fact]
    public void Only_a_service_that_knows_no_membership_takes_the_team_away()
    {
        app.Join();
        foreach (var answer in (string[])["", "<html>", """{"result":"failure","reason":"error in readMember"}"""])
        {
            app.Server.Answer("/teams/members/read", answer, answer == "" ? 500 : 200);
            app.Receive(app.Refresh());
            Assert.Equal(("t1", "Karts"), (app.Team.MyData.TeamId, app.Team.TeamData.Name));
        }
        app.Refuse("/teams/members/read", "user not found.");
        app.Receive(app.Refresh());
        Assert.Equal(("", false), (app.Team.MyData.TeamId, app.Team.HasTeam));
    }

    [Fact]
    public void An_answer_that_comes_late_does_not_bring_back_what_is_over()
    {
        app.Join();
        var late = new TaskCompletionSource();
        app.Server.Answer("/teams/members/read", async reply =>
        {
            await late.Task;
            await reply.Send("""{"result":"success","member":{"userID":"me","rank":"Leader","teamId":"t1"}}""");
        });
        var first = app.Refresh();
        app.Meanwhile(() => app.CallsTo("/teams/members/read") == 2);
        app.Refuse("/teams/members/read", "user not found.");
        app.Receive(app.Refresh());
        late.SetResult();
        app.Receive(first);
        Assert.False(app.Team.HasTeam);
    }

    [Fact]
    public void Who_has_left_is_out_although_the_service_cannot_be_asked_again()
    {
        app.Join();
        app.Server.Answer("/teams/members/read", "", 500);
        app.Answer("/teams/members/delete", "\"reason\":null");
        Assert.Equal(None, app.Receive(app.Team.LeaveTeamAsync()).error);
        Assert.Equal(("", false), (app.Team.MyData.TeamId, app.Team.HasTeam));
    }

    [Theory]
    [InlineData("not awaiting user", NotAwaitingUser, true)]
    [InlineData("not authorized", NoAuthority, false)]
    [InlineData("server error", ServerError, false)]
    public void A_request_to_join_stays_as_long_as_the_service_keeps_it(string reason, DBErrorCode code, bool isDeleted)
    {
        app.Join();
        app.OpenChat();
        app.Refuse("/teams/members/refuseJoin", reason);
        Assert.Equal(code, app.Receive(app.Team.DeclineJoinRequestAsync(new ChatMessage { UId = "7", SenderId = "ann" })).error);
        app.Steps(5);
        if (isDeleted) app.Meanwhile(() => app.Chat.HasHeard("deleteChat"));
        Assert.Equal(isDeleted, app.Chat.HasHeard("""42["joinPrivateTeamResult",{"teamId":"t1","result":false,"requestUserId":"ann"}]"""));
    }

    [Fact]
    public void What_an_answer_leaves_out_is_empty()
    {
        var team = KestromTeamDataConverter.ConvertTeamInfoResponseToTeam(new()
        {
            capacity = 30,
            team = new() { metaData = new() { ["badgeIndex"] = "many" }, type = "private" },
            members = [new() { userID = "a", rank = "co-leader" }, new() { userID = "a", name = "again" }, new() { name = "nobody" }],
        });
        Assert.Equal((1, false, 30, 0), (team.BadgeIndex, team.IsClosed, team.MaxMemberCount, team.CurrentMemberCount));
        var member = Assert.Single(team.Members!).Value;
        Assert.Equal((0, MemberRank.None, 0), (member.HelpCount, member.Rank, member.PendingTeamList!.Count + member.MetaData!.Count + team.BlackList!.Count));
    }

    [Fact]
    public void What_the_player_does_in_their_team_is_told_with_the_teams_state()
    {
        var collector = new EventCollector(ANALYTICS_TYPE.FIREBASE);
        AnalyticsHelper.AddSender(collector);
        app.Join();
        app.Answer("/teams/members/delete", "\"reason\":null");
        Assert.Equal(None, app.Receive(app.Team.KickMemberAsync("ann", "Ann")).error);
        app.Until(() => collector.Events.Count > 0);
        Assert.Equal("""User_Teamevent {"v1":"Kick","v2":"Karts","v3":"t1","v4":"0/10/0/Open","v5":"initial","v6":"ann"}""", collector.Events.Single());
    }
}
