using Fennoway.Testing;
using KestromPlatform.KelvarConfig;
using KestromPlatform.Thessil;

namespace Fennoway.Tests.Game.PlatformLayer;

/// A player's device from start to start, and the maker's services as the test lets them answer.
sealed class AccountWorld : IDisposable
{
    readonly TestFolder player = new();

    public AccountWorld()
    {
        Says("/CreateId", """{"result":"success","userId":"guest","password":"hidden-1","session":"key-1"}""");
        Says("/Login", """{"result":"success","session":"key-2"}""");
    }

    public WebServer Server { get; } = new();
    public string Settings => File.ReadAllText(Path.Combine(player.Path, "settings"));
    public string Asked => string.Join(' ', Server.Calls.Select(call => call.Path));

    public void Says(string path, string answer, int status = 200) => Server.Answer(path, answer, status);

    public TestHost Start()
    {
        var game = new TestHost(player.Path);
        ConfigManager.Config = Json.Read<Config>($$"""
            { "TargetEnv": "production", "configs": { "production": {
                "thessil": { "loginUrl": "{{Server.Url}}", "socialUrl": "{{Server.Url}}" },
                "syndril": { "url": "{{Server.Url}}/save" }, "commondb": { "url": "{{Server.Url}}/values" } } } }
            """);
        game.Host.StartGame(firstScene: null);
        return game;
    }

    /// Starts, and waits until the first log-in has ended.
    public TestHost LogIn()
    {
        var game = Start();
        game.Meanwhile(() => ThessilHelper.IsInitFinished);
        return game;
    }

    public void Dispose()
    {
        Server.Dispose();
        player.Dispose();
    }
}
