using KestromPlatform.Corvin;

namespace Fennoway.Tests.Platform;

public sealed class TeamChatTests : IDisposable
{
    readonly TeamTable app = new();

    public void Dispose() => app.Dispose();

    static string Line(string id, string who = "ann", string type = "n", string team = "t1", string extra = "") =>
        $$"""{"_id":"{{id}}","teamId":"{{team}}","type":"{{type}}","subType":"","userId":"{{who}}","userName":"Ann","context":"Hi <b>","extra":"{{extra}}","createdAt":"2026-01-05T12:00:00.000Z"}""";

    string Shown => string.Join(' ', app.Team.Chats.Select(message => message.UId));

    /// <summary>Says it and waits until the game has taken it.</summary>
    void Tell(string name, string what)
    {
        app.Chat.Say(name, what);
        app.Chat.Say("2");
        app.Meanwhile(() => app.Chat.HasHeard("3"));
        app.Chat.Heard();
    }

    [Fact]
    public void Everything_waits_until_the_server_has_asked_who_this_is()
    {
        app.Join();
        Assert.True(app.Receive(app.Team.ManuallyConnectSocketAsync()));
        var sent = app.Team.SendNormalChatMessageAsync("Hello");
        app.Steps(30);
        Assert.Empty(app.Chat.Heard());

        app.Chat.Say("requestInfo", """{"cid":"c"}""");
        Assert.Equal(DBErrorCode.None, app.Receive(sent).error);
        app.Meanwhile(() => app.Chat.HasHeard("chatlog"));
        Assert.Equal([
            """42["responseInfo",{"userId":"me"}]""",
            """42["enterTeamChat",{"teamId":"t1","userId":"me","userName":"Mia"}]""",
            """42["checkHeartMessage",{"userId":"me"}]""",
            """42["chat",{"teamId":"t1","type":"n","subType":"","userId":"me","userName":"Mia","message":"Hello"}]""",
            """42["chatlog",{"teamId":"t1"}]""",
        ], app.Chat.Heard());
        Assert.Equal("", Shown);
        Assert.Equal("my session", app.Server.Calls.Single(call => call.Path.StartsWith("/socket/")).Headers["apiKey"]);
    }

    [Fact]
    public void The_server_may_say_things_twice_too_late_or_without_sense()
    {
        app.Join();
        app.OpenChat();
        Tell("chatlog", $"[{Line("1")},{Line("2")}]");
        foreach (var nonsense in (string[])["", "4", "42", "42[", "42{}", "42[\"chat\"]", "42[\"chat\",7]", "42[\"chat\",{\"createdAt\":\"x\"}]", "459999999999-[]", "9", "0", "40"])
            app.Chat.Say(nonsense);
        Tell("chat", Line("3"));
        Tell("chat", Line("3"));
        Tell("chat", Line("4", team: "t2"));
        Tell("chatlog", $"[{Line("5", team: "t2")}]");
        Tell("chatlog", "null");
        Assert.Equal("1 2 3", Shown);
        Assert.Equal("Hi <b>", app.Team.Chats[2].Message);

        Tell("deleteChat", """{"chatId":"2"}""");
        Tell("deleteChat", """{"chatId":"2"}""");
        Assert.Equal("1 3", Shown);
        Assert.Equal(1, app.Chat.Lines);

        Tell("chatlog", $$"""[{{Line("6", type: "h", extra: """{\"sender\":[\"bob\"]}""")}},{{Line("7")}},{{Line("8", extra: "{")}},{{Line("9")}}]""");
        Assert.Equal("6 7", Shown);
        Assert.Equal(["bob"], app.Team.GetHeartMessage("ann").HeartSenderIdList);
    }

    [Fact]
    public void A_burst_is_told_as_one_and_the_log_is_asked_for_again_only_where_it_is_wanted_anew()
    {
        var told = new List<int>();
        TeamDBController.OnMyChatValueChanged.AddListener(chats => told.Add(chats.Count));
        app.Join();
        app.OpenChat();
        Tell("chatlog", $"[{Line("1")},{Line("2")}]");
        Tell("chat", Line("3"));
        app.Steps(11, 0.01);
        Assert.Equal([3], told);

        app.Team.ConnectChatRoom();
        app.Steps(5);
        app.Team.RequestAllChatLog();
        app.Meanwhile(() => app.Chat.HasHeard("chatlog"));
        Assert.Equal(["""42["enterTeamChat",{"teamId":"t1","userId":"me","userName":"Mia"}]""", """42["chatlog",{"teamId":"t1"}]"""], app.Chat.Heard());
    }

    [Fact]
    public void A_line_that_breaks_comes_back_and_nothing_said_meanwhile_is_lost()
    {
        var status = new List<string>();
        TeamDBController.OnSocketConnectedAction += () => status.Add("open");
        TeamDBController.OnSocketDisconnectedAction += () => status.Add("closed");
        app.Join();
        app.OpenChat();
        Tell("chatlog", $"[{Line("1")}]");

        app.Chat.Cut();
        app.Meanwhile(() => !app.Team.IsSocketConnected);
        Assert.Equal("1", Shown);
        var sent = app.Team.SendNormalChatMessageAsync("Still here");
        app.Steps(11, 0.1);
        app.Meanwhile(() => app.Chat.Lines == 2 && app.Team.IsSocketConnected);
        Assert.False(sent.IsCompleted);
        app.Chat.Say("requestInfo", """{"cid":"c"}""");
        Assert.Equal(DBErrorCode.None, app.Receive(sent).error);
        app.Meanwhile(() => app.Chat.HasHeard("chatlog") && app.Chat.HasHeard("Still here"));
        var heard = app.Chat.Heard();
        Assert.True(Array.FindIndex(heard, text => text.Contains("enterTeamChat")) < Array.FindIndex(heard, text => text.Contains("Still here")));
        Assert.Equal(["open", "closed", "open"], status);
    }

    [Fact]
    public void A_server_that_has_gone_silent_is_called_again()
    {
        app.Join();
        app.OpenChat();
        app.Steps(40, 1);
        app.Chat.Say("2");
        app.Meanwhile(() => app.Chat.HasHeard("3"));
        app.Steps(40, 1);
        Assert.True(app.Team.IsSocketConnected);
        app.Steps(6, 1);
        Assert.False(app.Team.IsSocketConnected);
        app.Steps(11, 0.1);
        app.Meanwhile(() => app.Chat.Lines == 2 && app.Team.IsSocketConnected);
    }

    [Fact]
    public void A_heart_that_is_confirmed_too_late_counts_once()
    {
        app.Join();
        app.OpenChat();
        Tell("chat", Line("1", type: "h"));
        var given = app.Team.SendHeartAsync(app.Team.GetHeartMessage("ann"));
        app.Meanwhile(() => app.Chat.HasHeard("sendHeart"));
        Assert.Contains("""42["sendHeart",{"teamId":"t1","requestUserId":"ann","senderUserId":"me","senderUserName":"Mia","chatId":null}]""", app.Chat.Heard());
        Assert.Equal(DBErrorCode.None, app.Await(given, seconds: 3).error);
        Tell("raiseHeartCount", """{"teamId":"t1","requestUserId":"ann","senderUserId":"me","type":"h"}""");
        Assert.Equal(["me"], app.Team.GetHeartMessage("ann").HeartSenderIdList);
        Assert.Equal((1, "gave"), (app.Me.HelpCount, string.Join(' ', app.Me.Happened)));

        foreach (var giver in (string[])["b", "c", "d"]) Tell("raiseHeartCount", $$"""{"requestUserId":"ann","senderUserId":"{{giver}}"}""");
        Assert.Equal("1", Shown);
        Tell("raiseHeartCount", """{"requestUserId":"ann","senderUserId":"e"}""");
        Assert.Equal("", Shown);
    }

    [Fact]
    public void A_new_request_for_hearts_takes_the_place_of_the_last_and_one_that_was_not_sent_is_a_failure()
    {
        app.Join();
        Assert.Equal(DBErrorCode.TransactionFail, app.Receive(app.Team.RequestHeartAsync()).error);
        Assert.Empty(app.Me.Happened);

        app.OpenChat();
        Tell("chat", Line("1", who: "me", type: "h"));
        Assert.Equal(DBErrorCode.None, app.Receive(app.Team.RequestHeartAsync()).error);
        app.Meanwhile(() => app.Chat.HasHeard("requestHeart"));
        Assert.Equal([
            """42["deleteChat",{"teamId":"t1","chatId":"1"}]""",
            """42["requestHeart",{"teamId":"t1","type":"h","requestUserId":"me","requestUserName":"Mia","message":"Mia asking for lives!"}]""",
        ], app.Chat.Heard());
        Assert.Equal(["asked"], app.Me.Happened);
    }

    [Fact]
    public void Hearts_arrive_at_once_or_when_the_player_comes_back()
    {
        app.Join();
        app.OpenChat();
        Tell("heartReceive", """{"userName":"Ann"}""");
        app.Chat.Say("heartMessage", """[{"_id":"1","userId":"bob","senderName":"Bob"}]""");
        app.Meanwhile(() => app.Chat.HasHeard("heartMessageReceive"));
        Assert.Equal(["//Ann", "1/bob/Bob"], app.Me.Happened);
        app.Chat.Heard();
        app.Chat.Say("heartMessage", "null");
        app.Meanwhile(() => app.Chat.HasHeard("heartMessageReceive"));
    }

    [Fact]
    public void Being_sent_away_and_being_let_in_are_heard_over_the_chat()
    {
        app.Join();
        app.OpenChat();
        app.Refuse("/teams/members/read", "user not found.");
        Tell("kick", """{"userId":"ann"}""");
        Assert.Equal(1, app.CallsTo("/teams/members/read"));
        app.Chat.Say("kick", """{"userId":"me"}""");
        app.Meanwhile(() => !app.Team.HasTeam);
        Assert.Equal(("", MemberRank.None), (app.Team.MyData.TeamId, app.Team.MyData.Rank));

        app.Answer("/teams/members/read", """ "member":{"userID":"me","name":"Mia","rank":"Member","teamId":"t2"} """);
        app.Answer("/teams/read", """ "team":{"_id":"t2","name":"Cones"} """);
        Tell("chat", Line("1", who: "ann", type: "s", team: "t2"));
        Tell("chat", Line("2", who: "me", type: "n", team: "t2"));
        Assert.Equal(2, app.CallsTo("/teams/members/read"));
        app.Chat.Say("chat", Line("3", who: "me", type: "s", team: "t2"));
        app.Meanwhile(() => app.Team.TeamData.Name == "Cones");
    }
}
