using System.Text.Json;

namespace Fennoway.Tests.Services;

public sealed class TeamTests : IDisposable
{
    const string Path = "/corvin/teams/";
    readonly RunningServices services = new();
    readonly OtherPlayer leader, other;
    readonly string team;

    public TeamTests()
    {
        (leader, other) = (services.AddPlayer(), services.AddPlayer());
        team = leader.Ask(Path + "create", """{"userName":"Leader","country":"KR","name":"Bolts","description":"","type":"Private","requiredLevel":10,"score1":20,"score2":20,"metaData":{"badgeIndex":"2"}}""").Text("teamId");
    }

    public void Dispose() => services.Dispose();

    string About(OtherPlayer whom, string more = "") => $$"""{"targetUserId":"{{whom.Id}}","teamId":"{{team}}"{{more}}}""";
    string Join(int level = 15) => $$"""{"teamId":"{{team}}","name":"Other","score1":{{level}},"score2":0}""";
    JsonElement Read() => leader.Ask(Path + "read", $$"""{"teamId":"{{team}}"}""");

    [Fact]
    public void A_private_team_is_entered_when_an_officer_says_so()
    {
        Assert.Equal("user not found.", other.Refusal(Path + "members/read", "{}"));
        Assert.Equal("user level smaller than the required level", other.Refusal(Path + "members/create", Join(level: 9)));
        Assert.Equal("", other.Refusal(Path + "members/create", Join()));
        var waiting = other.Ask(Path + "members/read", "{}").GetProperty("member");
        Assert.Equal(("Awaiting", "", team), (waiting.Text("rank"), waiting.Text("teamId"), waiting.GetProperty("waitingTeams")[0].GetString()));
        Assert.Equal("not authorized", other.Refusal(Path + "members/updateRank", About(other, ""","rank":"Member" """)));
        Assert.Equal("", leader.Refusal(Path + "members/updateRank", About(other, ""","rank":"Member" """)));
        Assert.Equal("Member", other.Ask(Path + "members/read", "{}").GetProperty("member").Text("rank"));
        Assert.Equal([leader.Id, other.Id], Read().GetProperty("team").GetProperty("members").EnumerateArray().Select(id => id.GetString()));
    }

    [Fact]
    public void Who_was_kicked_does_not_come_back()
    {
        other.Ask(Path + "members/create", Join());
        leader.Ask(Path + "members/updateRank", About(other, ""","rank":"Member" """));
        Assert.Equal("not authorized", other.Refusal(Path + "members/delete", About(leader, ""","deleteType":"Kick" """)));
        Assert.Equal("", leader.Refusal(Path + "members/delete", About(other, ""","deleteType":"Kick" """)));
        Assert.Equal("user is included in the blacklist.", other.Refusal(Path + "members/create", Join()));
    }

    [Fact]
    public void Members_talk_and_who_awaits_admission_hears_only_what_is_in_his_name()
    {
        other.Ask(Path + "members/create", Join());
        using var mine = leader.Chat();
        using var others = other.Chat();
        foreach (var chat in new[] { mine, others })
        {
            chat.Say("enterTeamChat", $$"""{"teamId":"{{team}}"}""");
            Assert.True(chat.Hear("enterTeamResult").GetProperty("result").GetBoolean());
        }
        mine.Say("chat", $$"""{"teamId":"{{team}}","type":"n","subType":"","userId":"{{leader.Id}}","userName":"x","message":"secret"}""");
        others.Say("chat", $$"""{"teamId":"{{team}}","type":"j","subType":"","userId":"{{other.Id}}","userName":"x","message":"Let me in"}""");
        Assert.Equal("secret", mine.Hear("chat").Text("context"));
        Assert.Equal(("Let me in", "Other"), (others.Hear("chat") is var heard ? heard.Text("context") : "", heard.Text("userName")));
        others.Say("chatlog", $$"""{"teamId":"{{team}}"}""");
        Assert.Equal(1, others.Hear("chatlog").GetArrayLength());
    }
}
