using System.Text.Json;
using KestromPlatform.Corvin;
using KestromPlatform.Thessil;
using static KestromPlatform.Corvin.DBErrorCode;

namespace Fennoway.Tests.Platform;

/// <summary>Mia plays the game, Ann is somebody else on the same services.</summary>
public sealed class TeamPlayTests : IDisposable
{
    const string Path = "/corvin/teams/";

    readonly RunningServices services = new();
    readonly TestHost app;
    readonly TeamTable.Mine mia = new();
    readonly OtherPlayer ann;
    OtherPlayersChat? annsChat;

    public TeamPlayTests()
    {
        app = new TestHost(services: services);
        ann = services.AddPlayer();
        var me = services.AddPlayer();
        (ThessilHelper.Info, ThessilHelper.SessionKey, ThessilHelper.CurrentState) = (new() { userId = me.Id }, me.Session, LoginState.Connected);
        mia.MyUserName = "Mia";
        Team.Initialize(mia);
        app.Until(() => Team.IsConnected);
    }

    public void Dispose()
    {
        Team.Clear();
        annsChat?.Dispose();
        app.Dispose();
        services.Dispose();
    }

    static TeamDBController Team => TeamDBController.Instance;

    void Do(Task<DBResult> operation, DBErrorCode code = None) => Assert.Equal(code, app.Receive(operation).error);

    void Connect() => Assert.True(app.Receive(Team.ManuallyConnectSocketAsync()));

    ChatMessage Await(string text)
    {
        app.Meanwhile(() => Team.Chats.Exists(message => message.Message == text));
        return Team.Chats.Find(message => message.Message == text);
    }

    OtherPlayersChat EnterAsAnn(string team)
    {
        annsChat?.Dispose();
        annsChat = ann.Chat();
        annsChat.Say("enterTeamChat", $$"""{"teamId":"{{team}}","userId":"{{ann.Id}}","userName":"Ann"}""");
        Assert.True(annsChat.Hear("enterTeamResult").GetProperty("result").GetBoolean());
        return annsChat;
    }

    static string Said(JsonElement chat) => $"{chat.Text("type")} {chat.Text("userName")}: {chat.Text("context")}";

    [Fact]
    public void Two_players_found_a_team_chat_give_hearts_and_part_and_the_services_are_away_meanwhile()
    {
        Connect();
        var created = app.Receive(Team.CreateMyTeamAsync("Karts & 카트", "We drive", badgeIndex: 4, minLevel: 5, isClosed: true));
        var team = created.data.UId!;
        Assert.Equal((None, "Karts & 카트", 4, MemberRank.Leader), (created.error, created.data.Name, created.data.BadgeIndex, Team.MyData.Rank));

        Assert.Equal("", ann.Refusal(Path + "members/create", $$"""{"teamId":"{{team}}","name":"Ann","score1":9}"""));
        var chat = EnterAsAnn(team);
        chat.Say("chat", $$"""{"teamId":"{{team}}","type":"j","userId":"{{ann.Id}}","userName":"Ann","message":"Let me in"}""");
        Do(Team.AcceptJoinRequestAsync(Await("Let me in")));
        Assert.Equal("j Ann: Let me in", Said(chat.Hear("chat")));
        Assert.Equal("s Ann: Ann was accepted to the team by Mia!", Said(chat.Hear("chat")));
        Await("Ann joined the team!");
        Assert.Empty(Team.Chats.FindAll(message => message.Type == ChatType.JoinRequest));
        app.Receive(Refresh());

        Do(Team.RequestHeartAsync());
        while (chat.Hear("chat").Text("type") != "h") { }
        chat.Say("sendHeart", $$"""{"teamId":"{{team}}","requestUserId":"{{Team.MyData.UId}}"}""");
        app.Meanwhile(() => mia.Happened.Contains("//Ann"));
        Assert.Equal([ann.Id], Team.GetHeartMessage(Team.MyData.UId).HeartSenderIdList);

        services.Stop();
        app.Meanwhile(() => !Team.IsSocketConnected);
        services.StartAgain();
        var sent = Team.SendNormalChatMessageAsync("Are you there?");
        app.Steps(11, 0.1);
        Do(sent);
        Await("Are you there?");

        chat = EnterAsAnn(team);
        chat.Say("chat", $$"""{"teamId":"{{team}}","type":"n","userId":"{{ann.Id}}","userName":"Ann","message":"Yes!"}""");
        Await("Yes!");
        Do(Team.PromoteMemberAsync(ann.Id));
        Assert.Equal("Co-Leader", ann.Ask(Path + "members/read", "{}").GetProperty("member").Text("rank"));
        Do(Team.DemoteMemberAsync(ann.Id));
        Do(Team.KickMemberAsync(ann.Id, "Ann"));
        Await("Ann has been kicked out by Mia!");
        Assert.Equal(ann.Id, chat.Hear("kick").Text("userId"));
        Assert.Equal("user is included in the blacklist.", ann.Refusal(Path + "members/create", $$"""{"teamId":"{{team}}","name":"Ann","score1":9}"""));
        Do(Team.LeaveTeamAsync());
        Do(Team.LeaveTeamAsync(), UserNotJoinTeam);
        Assert.Empty(Team.Chats);
    }

    [Fact]
    public void Who_asks_to_join_hears_over_the_chat_that_they_are_in_and_later_that_they_are_out()
    {
        var team = ann.Ask(Path + "create", """{"userName":"Ann","country":"KR","name":"Ann and Co","type":"Private","score1":9}""").Text("teamId");
        var chat = EnterAsAnn(team);
        Connect();
        Assert.Equal(team, app.Receive(Team.SearchTeamAsync("ann and", "KR", 5)).data.Teams.Single().UId);
        Do(Team.JoinTeamAsync(team, "list"), PendingJoinRequest);
        Assert.True(Team.IsPendingTeamId(team));
        app.Steps(5);
        Assert.Equal("j Mia: Mia wants to join the team!", Said(chat.Hear("chat")));

        var me = Team.MyData.UId;
        Assert.Equal("", ann.Refusal(Path + "members/updateRank", $$"""{"teamId":"{{team}}","targetUserId":"{{me}}","rank":"Member"}"""));
        chat.Say("chat", $$"""{"teamId":"{{team}}","type":"s","subType":"accept","userId":"{{me}}","userName":"Mia","message":"Welcome"}""");
        app.Meanwhile(() => Team.TeamData.Name == "Ann and Co");
        Assert.Equal((MemberRank.Member, false), (Team.MyData.Rank, Team.IsPendingTeamId(team)));
        Await("Welcome");

        Assert.Equal("", ann.Refusal(Path + "members/delete", $$"""{"teamId":"{{team}}","targetUserId":"{{me}}","deleteType":"Kick"}"""));
        chat.Say("kick", $$"""{"teamId":"{{team}}","userId":"{{me}}"}""");
        app.Meanwhile(() => !Team.HasTeam);
        Assert.Empty(app.Receive(Team.SearchTeamAsync("ann and", "KR", 5)).data.Teams);
        Do(Team.JoinTeamAsync(team, "list"), KickedMemberID);
    }

    [Fact]
    public void Those_who_stay_hear_who_comes_and_goes()
    {
        var team = ann.Ask(Path + "create", """{"userName":"Ann","country":"KR","name":"Ann and Co","type":"Open","score1":9}""").Text("teamId");
        var chat = EnterAsAnn(team);
        Connect();
        Do(Team.JoinTeamAsync(team, "list"));
        Do(Team.RequestHeartAsync());
        Await("Mia asking for lives!");
        Do(Team.LeaveTeamAsync());
        app.Steps(5);
        Assert.Equal(["s Mia: Mia joined the team!", "h Mia: Mia asking for lives!"], [Said(chat.Hear("chat")), Said(chat.Hear("chat"))]);
        chat.Hear("deleteChat");
        Assert.Equal("s Mia: Mia has left the team!", Said(chat.Hear("chat")));
    }

    static async Task<bool> Refresh()
    {
        await Team.UpdateMyInfoAsync();
        return true;
    }
}
