namespace Fennoway.Tests.Services;

public sealed class TeamTests : IDisposable
{
    const string Path = "/corvin/teams/";
    readonly RunningServices services = new();
    readonly Dictionary<string, OtherPlayer> players = [];
    readonly string team;

    /// <summary>A private team with one of each rank, and somebody who has nothing to do with it.</summary>
    public TeamTests()
    {
        foreach (var name in new[] { "leader", "officer", "member", "waiting", "stranger" }) players[name] = services.AddPlayer();
        team = players["leader"].Ask(Path + "create", """
            {"userName":"leader","country":"KR","name":"Bolts","type":"Private","requiredLevel":10,"score1":20,"metaData":{"badgeIndex":"2"}}
            """).Text("teamId");
        foreach (var name in new[] { "officer", "member", "waiting" }) Assert.Equal("", Join(name));
        foreach (var name in new[] { "officer", "member" }) Assert.Equal("", Ask("leader", "updateRank", name, "Member"));
        Assert.Equal("", Ask("leader", "updateRank", "officer", "Co-Leader"));
    }

    public void Dispose() => services.Dispose();

    string Join(string who, int level = 15) =>
        players[who].Refusal(Path + "members/create", $$"""{"teamId":"{{team}}","name":"{{who}}","score1":{{level}}}""");

    /// <summary>What somebody asks about another member.</summary>
    string Ask(string who, string what, string about, string how = "") => players[who].Refusal(Path + "members/" + what, $$"""
        {"targetUserId":"{{players[about].Id}}","teamId":"{{team}}","rank":"{{how}}","deleteType":"{{how}}","userName":"changed","score1":99}
        """);

    /// <summary>Empty for who has nothing to do with any team.</summary>
    string Rank(string who) => players[who].Ask(Path + "members/read", "{}").TryGetProperty("member", out var member) ? member.Text("rank") : "";

    [Theory]
    [InlineData("leader", "updateRank", "waiting", "Member", "")]
    [InlineData("officer", "updateRank", "waiting", "Member", "")]
    [InlineData("member", "updateRank", "waiting", "Member", "not authorized")]
    [InlineData("waiting", "updateRank", "waiting", "Member", "not authorized")]
    [InlineData("stranger", "updateRank", "waiting", "Member", "not authorized")]
    [InlineData("officer", "updateRank", "member", "Co-Leader", "not authorized")]
    [InlineData("leader", "updateRank", "leader", "Member", "not authorized")]
    [InlineData("leader", "updateRank", "waiting", "Co-Leader", "not a member of the team.")]
    [InlineData("leader", "updateRank", "stranger", "Member", "user not found")]
    [InlineData("leader", "updateRank", "member", "Leader", "invalid input")]
    [InlineData("officer", "delete", "member", "Kick", "")]
    [InlineData("officer", "delete", "leader", "Kick", "not authorized")]
    [InlineData("member", "delete", "officer", "Kick", "not authorized")]
    [InlineData("leader", "delete", "member", "Leave", "not authorized")]
    [InlineData("leader", "delete", "stranger", "Kick", "user not found.")]
    [InlineData("member", "delete", "member", "Leave", "")]
    [InlineData("officer", "refuseJoin", "waiting", "", "")]
    [InlineData("member", "refuseJoin", "waiting", "", "not authorized")]
    [InlineData("leader", "refuseJoin", "member", "", "not awaiting user")]
    [InlineData("member", "updateScore", "member", "", "")]
    [InlineData("leader", "updateScore", "member", "", "user not found")]
    [InlineData("leader", "updateMetaData", "member", "", "user not found")]
    public void Who_may_do_what(string who, string what, string about, string how, string refusal)
    {
        var before = players.Keys.ToDictionary(name => name, Rank);
        Assert.Equal(refusal, Ask(who, what, about, how));
        if (refusal != "") Assert.Equal(before, players.Keys.ToDictionary(name => name, Rank));
    }

    [Fact]
    public void A_team_is_joined_by_whom_it_wants()
    {
        Assert.Equal("user level smaller than the required level", Join("stranger", level: 9));
        Assert.Equal("already a registered member.", Join("member"));
        var waiting = players["waiting"].Ask(Path + "members/read", "{}").GetProperty("member");
        Assert.Equal(("Awaiting", "", team), (waiting.Text("rank"), waiting.Text("teamId"), waiting.GetProperty("waitingTeams")[0].GetString()));
        Ask("leader", "delete", "member", "Kick");
        Assert.Equal("user is included in the blacklist.", Join("member"));
    }

    [Fact]
    public void Nobody_fits_into_a_full_team()
    {
        var open = services.AddPlayer().Ask(Path + "create", """{"name":"Crowd","type":"Open"}""").Text("teamId");
        string JoinOpen() => services.AddPlayer().Refusal(Path + "members/create", $$"""{"teamId":"{{open}}"}""");
        for (var members = 1; members < 50; members++) Assert.Equal("", JoinOpen());
        Assert.Equal("There is a limit on the number of team members.", JoinOpen());
    }

    [Fact]
    public void Without_its_leader_the_next_one_leads_and_the_last_one_closes_it()
    {
        Assert.Equal("", Ask("leader", "delete", "leader", "Leave"));
        Assert.Equal("Leader", Rank("officer"));
        Ask("officer", "delete", "officer", "Leave");
        Ask("member", "delete", "member", "Leave");
        Assert.Equal("Team Not Found", players["leader"].Refusal(Path + "read", $$"""{"teamId":"{{team}}"}"""));
        Assert.Equal("", Rank("waiting"));
    }

    [Fact]
    public void Its_rules_are_changed_by_officers_and_seen_by_all()
    {
        string Rules(string which) => $$"""
            {"teamId":"{{which}}","description":"New","type":"Open","metaData":{"badgeIndex":"7"},"requiredLevel":0}
            """;
        Assert.Equal("not authorized", players["member"].Refusal(Path + "update", Rules(team)));
        Assert.Equal("user not found", players["stranger"].Refusal(Path + "update", Rules(team)));
        Assert.Equal("team id not matched", players["officer"].Refusal(Path + "update", Rules("club-1")));
        Assert.Equal("", players["officer"].Refusal(Path + "update", Rules(team)));

        var seen = players["stranger"].Ask(Path + "read", $$"""{"teamId":"{{team}}"}""");
        var rules = seen.GetProperty("team");
        Assert.Equal(("New", "7"), (rules.Text("description"), rules.GetProperty("metaData").Text("badgeIndex")));
        Assert.Equal(3, seen.GetProperty("members").GetArrayLength());
        Assert.Equal("", Join("stranger", level: 0));
        Assert.Equal("Member", Rank("stranger"));
    }

    [Fact]
    public void A_club_of_the_computers_can_be_joined()
    {
        var club = players["stranger"].Ask(Path + "list", """{"country":"FR","search":"pit crew"}""").GetProperty("teams")[0];
        Assert.Equal("", players["stranger"].Refusal(Path + "members/create", $$"""{"teamId":"{{club.Text("_id")}}","name":"Me"}"""));
        var members = players["stranger"].Ask(Path + "read", $$"""{"teamId":"{{club.Text("_id")}}"}""").GetProperty("members");
        Assert.Equal(club.GetProperty("members").GetArrayLength() + 1, members.GetArrayLength());
        Assert.Single(members.EnumerateArray(), member => member.Text("rank") == "Leader");
    }
}
