using KestromPlatform.Corvin;
using KestromPlatform.KelvarConfig;
using KestromPlatform.Thessil;

namespace Fennoway.Tests.Platform;

/// <summary>A player who is logged in, with the teams of a server that answers as the test says.</summary>
sealed class TeamTable : TestHost
{
    /// <summary>Remembers what the game would do.</summary>
    public sealed class Mine : Corvin
    {
        public readonly List<string> Happened = [];
        public override void AfterRequestHeart() => Happened.Add("asked");
        public override void AfterSendHeart() => Happened.Add("gave");
        public override void AfterReceiveHeart(Heart heart) => Happened.Add($"{heart.Id}/{heart.SenderUserId}/{heart.SenderName}");
    }

    public const string Members = """[{"userID":"me","name":"Mia","rank":"Leader","score1":10},{"userID":"ann","name":"Ann","rank":"Member","score1":25}]""";

    public TeamTable()
    {
        Chat = new ScriptedChat(Server);
        ConfigManager.Config = Json.Read<Config>($$"""
            { "TargetEnv": "dev", "configs": { "dev": { "corvin": { "corvinUrl": "{{Server.Url}}", "chatUrl": "{{Server.Url}}", "timeOutSec": 3 } } } }
            """);
        (ThessilHelper.Info, ThessilHelper.SessionKey, ThessilHelper.CurrentState) = (new() { userId = "me" }, "my session", LoginState.Connected);
        Me.MyUserName = "Mia";
        Team.Initialize(Me);
        Until(() => Team.IsConnected);
    }

    public WebServer Server { get; } = new();
    public ScriptedChat Chat { get; }
    public Mine Me { get; } = new();
    public TeamDBController Team => TeamDBController.Instance;

    public void Answer(string path, string reply) => Server.Answer(path, $$"""{"result":"success",{{reply}}}""");
    public void Refuse(string path, string reason) => Server.Answer(path, $$"""{"result":"failure","reason":"{{reason}}"}""");
    public int CallsTo(string path) => Server.Calls.Count(call => call.Path == path);

    /// <summary>What the service knows of the player from now on, who asks it.</summary>
    public void Join(string teamId = "t1", string name = "Karts", string rank = "Leader")
    {
        Answer("/teams/members/read", $$"""  "member":{"userID":"me","name":"Mia","rank":"{{rank}}","teamId":"{{teamId}}","score1":10} """);
        Answer("/teams/read", $$"""  "capacity":50,"team":{"_id":"{{teamId}}","name":"{{name}}"},"members":{{Members}} """);
        Receive(Refresh());
    }

    public async Task<bool> Refresh()
    {
        await Team.UpdateMyInfoAsync();
        return true;
    }

    /// <summary>Opens the chat, in which the server knows the player at once, and lets the game say all that it says at first.</summary>
    public void OpenChat()
    {
        var open = Team.ManuallyConnectSocketAsync();
        Assert.True(Receive(open));
        Chat.Say("requestInfo", """{"cid":"c"}""");
        Meanwhile(() => Chat.HasHeard("chatlog"));
    }

    public override void Dispose()
    {
        Team.Clear();
        base.Dispose();
        Server.Dispose();
    }
}
