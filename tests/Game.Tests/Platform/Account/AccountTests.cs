using Fennoway.Testing;
using KestromModule.PexoConsent;
using KestromPlatform.Thessil;
using LogLevel = KestromPlatform.Diagnostics.LogLevel;

namespace Fennoway.Tests.Game.PlatformLayer;

public sealed class AccountTests : IDisposable
{
    readonly AccountWorld world = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_player_gets_an_account_without_asking_and_the_same_one_after_every_start()
    {
        using (var first = world.Start())
        {
            Debugger.SetCurrentLogLevel(LogLevel.Verbose);
            Assert.True(first.Receive(ThessilHelper.WaitReady()));
            Assert.Equal(("guest", "key-1", true), (ThessilHelper.UserId, ThessilHelper.SessionKey, ThessilHelper.IsReady));
            Assert.DoesNotContain(first.Lines, line => line.Text.Contains("hidden") || line.Text.Contains("key-1"));
            Assert.Empty(first.Failures);
        }
        Assert.DoesNotContain("hidden", world.Settings);

        using var second = world.LogIn();
        Assert.Equal(("guest", "key-2"), (ThessilHelper.UserId, ThessilHelper.SessionKey));
        Assert.Equal("""{"userId":"guest","password":"hidden-1"}""", System.Text.Encoding.UTF8.GetString(world.Server.Calls.Single(call => call.Path == "/Login").Body));
    }

    [Theory]
    [InlineData(500, """{"result":"success","userId":"x","session":"x"}""")]
    [InlineData(200, "<html>")]
    [InlineData(200, """{"result":"succ""")]
    [InlineData(200, """{"result":"failure","reason":"full"}""")]
    [InlineData(200, """{"result":"success"}""")]
    public void Without_a_good_answer_the_game_goes_on_and_the_next_start_tries_again(int status, string answer)
    {
        world.Says("/CreateId", answer, status);
        using (var game = world.Start())
        {
            Assert.False(game.Receive(ThessilHelper.WaitReady()));
            Assert.Equal((LoginState.Disconnected, null), (ThessilHelper.CurrentState, ThessilHelper.UserId));
        }
        world.Says("/CreateId", """{"result":"success","userId":"guest","password":"hidden-1","session":"key-1"}""");
        world.LogIn().Dispose();

        world.Says("/Login", answer, status);
        using var third = world.Start();
        Assert.False(third.Receive(ThessilHelper.WaitReady()));
        Assert.Equal("guest", ThessilHelper.UserId);
    }

    [Fact]
    public void Without_an_address_nothing_is_asked_and_nobody_waits()
    {
        using var game = new TestApp();
        Assert.False(game.Await(ThessilHelper.WaitReady(), seconds: 1));
    }

    [Fact]
    public void An_account_deleted_elsewhere_ends_the_game_and_the_next_start_begins_anew()
    {
        world.LogIn().Dispose();
        world.Says("/Login", """{"result":"deleted"}""");
        using (var game = world.Start())
        {
            SettingsStore.SetInt("HighestClearedLevelIndex", 7);
            game.Meanwhile(() => Scene.Kept.Root.AllBelow<PushButton>().Any(button => button.Text == "Quit Game"), step: 1 / 60d);
            Assert.Equal(7, SettingsStore.GetInt("HighestClearedLevelIndex"));
            game.Tap(Scene.Kept.Root.AllBelow<PushButton>().First(button => button.Text == "Quit Game").Node);
            Assert.False(ThessilHelper.IsInitFinished);
        }
        using var next = world.LogIn();
        Assert.False(SettingsStore.Has("HighestClearedLevelIndex"));
        Assert.EndsWith("/Login /CreateId", world.Asked);
    }

    [Fact]
    public void An_open_record_of_an_older_version_is_taken_over_and_locked()
    {
        using (var old = world.Start()) SettingsStore.SetString("THESSIL_LOGIN_INFO", """{"userId":"old","password":"hidden-0"}""");
        using (var game = world.LogIn()) Assert.Equal("old", ThessilHelper.UserId);
        Assert.DoesNotContain("hidden", world.Settings);
    }

    [Fact]
    public void A_refused_session_is_told_once_before_the_state_changes_and_the_notice_ends_the_game()
    {
        using var game = world.LogIn();
        var told = new List<LoginState>();
        ThessilHelper.OnSessionExpired += () => told.Add(ThessilHelper.CurrentState);

        ThessilHelper.SetSessionExpire();
        ThessilHelper.SetSessionExpire();
        Assert.Equal([LoginState.Connected], told);
        Assert.False(game.Await(ThessilHelper.WaitReady()));

        game.Steps(60);
        var isOver = false;
        Fennoway.Engine.App.Quitting += () => isOver = true;
        game.Tap(Scene.Kept.Root.AllBelow<SessionExpiredQuitPopup>().Single().Node.AllBelow<PushButton>().Single().Node);
        game.Step();
        Assert.True(isOver);
    }

    [Theory]
    [InlineData(null, "", LoginResult.NativeLoginFail, "")]
    [InlineData("", "", LoginResult.NativeLoginFail, "")]
    [InlineData("anna", """{"result":"failure"}""", LoginResult.KestromLoginFail, "/GetSocialId")]
    [InlineData("anna", """{"result":"not found"}""", LoginResult.Success, "/GetSocialId /LinkSocialId")]
    [InlineData("anna", """{"result":"success","userId":"guest","password":"x"}""", LoginResult.Success, "/GetSocialId")]
    [InlineData("anna", """{"result":"success"}""", LoginResult.KestromLoginFail, "/GetSocialId")]
    public void Logging_in_with_an_account_from_elsewhere(string? who, string linked, LoginResult expected, string asked)
    {
        world.Says("/GetSocialId", linked);
        world.Says("/LinkSocialId", """{"result":"success"}""");
        foreach (var type in new[] { LoginBridge.TYPE.GOOGLE, LoginBridge.TYPE.FACEBOOK })
        {
            using var game = world.LogIn();
            Facebook.Init(() => { });
            OutsideLogin.Ask = _ => Task.FromResult(who);
            var before = world.Server.Calls.Length;

            Assert.Equal(expected, game.Receive(ThessilHelper.SocialLogin(type)));
            Assert.Equal(asked, string.Join(' ', world.Server.Calls.Skip(before).Select(call => call.Path).Where(path => path.Contains("Social"))));
            Assert.Equal(expected == LoginResult.Success, ThessilHelper.IsSocialLoggedIn);
            game.Await(ThessilHelper.SocialLogout());
            Assert.False(ThessilHelper.IsSocialLoggedIn);
        }
    }

    [Theory]
    [InlineData("""{"result":"success"}""", true, "")]
    [InlineData("""{"result":"failure","reason":"busy"}""", false, "busy")]
    [InlineData("", false, "DeleteId response is null")]
    public void Deleting_the_account(string answer, bool isOk, string reason)
    {
        world.Says("/DeleteId", answer);
        using var game = world.LogIn();
        Assert.Equal((isOk, reason), game.Receive(ThessilHelper.DeleteUser()) is var result ? (result.isOk, result.reason) : default);
        Assert.Equal("key-1", world.Server.Calls.Single(call => call.Path == "/DeleteId").Headers["apiKey"]);

        ThessilHelper.SetSessionExpire();
        Assert.Equal("Not Logined", game.Receive(ThessilHelper.DeleteUser()).reason);
    }
}
