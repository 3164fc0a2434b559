using System.Net.WebSockets;
using System.Text.Json;

namespace Fennoway.Tests.Services;

public sealed class ChatTests : IDisposable
{
    readonly RunningServices services = new();
    readonly OtherPlayer leader, other;
    readonly string team;

    public ChatTests()
    {
        (leader, other) = (services.AddPlayer(), services.AddPlayer());
        team = leader.Ask("/corvin/teams/create", """{"userName":"Leader","name":"Bolts","type":"Private"}""").Text("teamId");
        other.Ask("/corvin/teams/members/create", $$"""{"teamId":"{{team}}","name":"Other"}""");
    }

    public void Dispose() => services.Dispose();

    OtherPlayersChat Enter(OtherPlayer player)
    {
        var chat = player.Chat();
        chat.Say("enterTeamChat", Team());
        Assert.True(chat.Hear("enterTeamResult").GetProperty("result").GetBoolean());
        return chat;
    }

    string Team(string more = "") => $$"""{"teamId":"{{team}}"{{more}}}""";
    string Line(OtherPlayer writer, string type, string text, string subType = "") =>
        Team($$""","type":"{{type}}","subType":"{{subType}}","userId":"{{writer.Id}}","userName":"anybody","message":"{{text}}" """);
    void Admit() =>
        Assert.Equal("", leader.Refusal("/corvin/teams/members/updateRank", Team($$""","targetUserId":"{{other.Id}}","rank":"Member" """)));
    static (string, string) Said(JsonElement log) => (log.Text("userName"), log.Text("context"));

    [Fact]
    public void Who_awaits_admission_hears_what_is_in_their_name_and_all_once_admitted()
    {
        using var leaders = Enter(leader);
        using var others = Enter(other);
        leaders.Say("chat", Line(leader, "n", "Between us"));
        Assert.Equal(("Leader", "Between us"), Said(leaders.Hear("chat")));
        others.Say("chat", Line(other, "n", "Not yet"));
        others.Say("chat", Line(other, "j", "Let me in"));
        Assert.Equal(("Other", "Let me in"), Said(leaders.Hear("chat")));
        Assert.Equal(("Other", "Let me in"), Said(others.Hear("chat")));

        Admit();
        leaders.Say("chat", Line(other, "s", "Welcome", subType: "accept"));
        var welcome = others.Hear("chat");
        Assert.Equal((other.Id, ("Other", "Welcome")), (welcome.Text("userId"), Said(welcome)));
        leaders.Say("chat", Line(leader, "n", "Hello"));
        Assert.Equal(("Leader", "Hello"), Said(others.Hear("chat")));
        others.Say("chatlog", Team());
        Assert.Equal(["Between us", "Let me in", "Welcome", "Hello"], others.Hear("chatlog").EnumerateArray().Select(log => log.Text("context")));
    }

    [Fact]
    public void Nobody_speaks_for_another_or_from_outside()
    {
        Admit();
        using var leaders = Enter(leader);
        using var others = Enter(other);
        others.Say("chat", Line(leader, "n", "As if from the leader"));
        Assert.Equal(("Other", "As if from the leader"), Said(leaders.Hear("chat")));
        others.Say("kick", Team($$""","userId":"{{leader.Id}}" """));
        leaders.Say("chat", Line(leader, "n", "Mine"));
        others.Say("deleteChat", Team($$""","chatId":"{{leaders.Hear("chat").Text("_id")}}" """));

        using var strangers = services.AddPlayer().Chat();
        strangers.Say("enterTeamChat", Team());
        Assert.False(strangers.Hear("enterTeamResult").GetProperty("result").GetBoolean());
        strangers.Say("chat", Line(leader, "n", "From outside"));
        strangers.Say("requestHeart", Team(""","type":"h","message":"For me" """));
        strangers.Say("chatlog", Team());
        Assert.Equal(0, strangers.Hear("chatlog").GetArrayLength());
        leaders.Say("chatlog", Team());
        Assert.Equal(["As if from the leader", "Mine"], leaders.Hear("chatlog").EnumerateArray().Select(log => log.Text("context")));
    }

    [Fact]
    public void Hearts_arrive_at_once_or_wait_and_each_gives_one()
    {
        Admit();
        string Heart() => Team($$""","requestUserId":"{{other.Id}}","senderUserId":"{{leader.Id}}","senderUserName":"x","chatId":null""");
        using var leaders = Enter(leader);
        using (var others = Enter(other))
        using (var afterwards = other.Chat())
        {
            others.Say("requestHeart", Team(""","type":"h","message":"Lives!" """));
            Assert.Equal("h", leaders.Hear("chat").Text("type"));
            leaders.Say("sendHeart", Heart());
            leaders.Say("sendHeart", Heart());
            var raised = leaders.Hear("raiseHeartCount");
            Assert.Equal((leader.Id, other.Id), (raised.Text("senderUserId"), raised.Text("requestUserId")));
            Assert.Equal("Leader", others.Hear("heartReceive").Text("userName"));
            Assert.Equal("Leader", afterwards.Hear("heartReceive").Text("userName"));
            afterwards.HangUp();
            others.Say("requestHeart", Team(""","type":"h","message":"More!" """));
            leaders.Hear("chat");
            others.HangUp();
        }
        leaders.Say("chatlog", Team());
        Assert.Equal([$$"""{"sender":["{{leader.Id}}"]}""", ""], leaders.Hear("chatlog").EnumerateArray().Select(log => log.Text("extra")));
        leaders.Say("sendHeart", Heart());
        leaders.Hear("raiseHeartCount");

        using var again = Enter(other);
        again.Say("checkHeartMessage", "{}");
        var hearts = again.Hear("heartMessage").EnumerateArray();
        Assert.Equal([("Leader", leader.Id)], hearts.Select(heart => (heart.Text("senderName"), heart.Text("userId"))));
        again.Say("heartMessageReceive", "{}");
        again.Say("checkHeartMessage", "{}");
        Assert.Equal(0, again.Hear("heartMessage").GetArrayLength());
    }

    [Fact]
    public void The_last_that_was_said_is_kept_whatever_the_clock_says()
    {
        using var leaders = Enter(leader);
        for (var i = 1; i <= 201; i++)
        {
            if (i == 100) services.Now -= TimeSpan.FromDays(1);
            leaders.Say("chat", Line(leader, "n", $"{i}"));
            leaders.Hear("chat");
        }
        leaders.Say("chatlog", Team());
        Assert.Equal(Enumerable.Range(2, 200).Select(i => $"{i}"), leaders.Hear("chatlog").EnumerateArray().Select(log => log.Text("context")));
    }

    [Fact]
    public void Who_leaves_still_says_so_but_not_to_an_empty_room()
    {
        void Leave(OtherPlayer player) =>
            Assert.Equal("", player.Refusal("/corvin/teams/members/delete", Team($$""","targetUserId":"{{player.Id}}","deleteType":"Leave" """)));
        Admit();
        using var leaders = Enter(leader);
        using var others = Enter(other);
        Leave(leader);
        leaders.Say("chat", Line(leader, "n", "Still here"));
        leaders.Say("chat", Line(leader, "s", "Farewell", subType: "leave"));
        leaders.Say("chat", Line(leader, "s", "And another thing", subType: "leave"));
        Assert.Equal("Farewell", others.Hear("chat").Text("context"));
        others.Say("chatlog", Team());
        Assert.Equal(["Farewell"], others.Hear("chatlog").EnumerateArray().Select(log => log.Text("context")));
        Leave(other);
        others.Say("chat", Line(other, "s", "Farewell", subType: "leave"));
        others.Say("leaveTeamChat", Team());
        Assert.True(others.Hear("leaveTeamResult").GetProperty("result").GetBoolean());
    }

    [Fact]
    public void Who_asks_on_and_on_and_reads_nothing_is_let_go()
    {
        using var mute = Enter(leader);
        using var chat = Enter(leader);
        for (var i = 0; i < 100; i++)
        {
            chat.Say("chat", Line(leader, "n", new string('x', 1000)));
            chat.Hear("chat");
        }
        Assert.Throws<WebSocketException>(() =>
        {
            for (var i = 0; i < 5000; i++)
            {
                mute.Say("chatlog", Team());
                chat.Say("checkHeartMessage", "{}");
                chat.Hear("heartMessage");
            }
        });
    }

    [Theory]
    [InlineData("hello")]
    [InlineData("42[")]
    [InlineData("""42["chat",{"teamId":1}]""")]
    [InlineData("""42["chat",null]""")]
    [InlineData("""42["\ud800",{}]""")]
    [InlineData("41")]
    public void Who_does_not_speak_the_language_is_let_go(string frame)
    {
        using var chat = leader.Chat();
        chat.Write(frame);
        while (chat.Read() != null) { }
    }
}
