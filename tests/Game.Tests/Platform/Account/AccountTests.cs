using System.Text;
using KestromModule.PexoConsent;
using KestromPlatform.Thessil;
using LogLevel = KestromPlatform.Diagnostics.LogLevel;

namespace Fennoway.Tests.Game;

public sealed class AccountTests : IDisposable
{
    readonly RunningServices services = new();
    readonly PlayersDevice device;

    public AccountTests() => device = new PlayersDevice(services);

    public void Dispose()
    {
        device.Dispose();
        services.Dispose();
    }

    string[] Asked(string about) => [.. services.Calls.Select(call => call.Path).Where(path => path.StartsWith("/thessil/" + about))];

    [Fact]
    public void A_player_gets_an_account_without_asking_and_the_same_one_after_every_start()
    {
        string? id, key;
        using (var first = device.Start())
        {
            Debugger.SetCurrentLogLevel(LogLevel.Verbose);
            Assert.True(first.Receive(ThessilHelper.WaitReady()));
            (id, key) = (ThessilHelper.UserId, ThessilHelper.SessionKey);
            Assert.True(ThessilHelper.IsReady);
            Assert.DoesNotContain(first.Lines, line => line.Text.Contains(key!));
            Assert.Empty(first.Failures);
        }

        using var second = device.LogIn();
        Assert.Equal(id, ThessilHelper.UserId);
        Assert.NotEqual(key, ThessilHelper.SessionKey);
        var password = Json.Read<LoginParam>(Encoding.UTF8.GetString(services.Calls.Single(call => call.Path == "/thessil/Login").Body))!.password!;
        Assert.DoesNotContain(password, device.Settings);
    }

    [Theory]
    [InlineData(500, """{"result":"success","userId":"x","session":"x"}""")]
    [InlineData(200, "<html>")]
    [InlineData(200, """{"result":"succ""")]
    [InlineData(200, """{"result":"failure","reason":"full"}""")]
    [InlineData(200, """{"result":"success"}""")]
    [InlineData(200, """{"result":"success","userId":"x"}""")]
    public void Without_a_good_answer_the_game_goes_on_and_the_next_start_tries_again(int status, string answer)
    {
        services.Answer("/thessil/CreateId", answer, status);
        using (var game = device.Start())
        {
            Assert.False(game.Receive(ThessilHelper.WaitReady()));
            Assert.Equal((LoginState.Disconnected, null), (ThessilHelper.CurrentState, ThessilHelper.UserId));
        }
        device.LogIn().Dispose();

        services.Answer("/thessil/Login", answer, status);
        using (var game = device.Start()) Assert.False(game.Receive(ThessilHelper.WaitReady()));

        using var last = device.Start();
        Assert.True(last.Receive(ThessilHelper.WaitReady()));
        Assert.Equal(2, Asked("CreateId").Length);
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
        device.LogIn().Dispose();
        services.Answer("/thessil/Login", """{"result":"deleted"}""");
        using (var game = device.Start())
        {
            SettingsStore.SetInt("HighestClearedLevelIndex", 7);
            PushButton? Quit() => Scene.Kept.Root.AllBelow<PushButton>().FirstOrDefault(button => button.Text == "Quit Game");
            game.Meanwhile(() => Quit() != null, step: 1 / 60d);
            Assert.False(SettingsStore.Has("ACCOUNT_DELETED_BY_THESSIL"));
            game.Tap(Quit()!.Node);
            Assert.Equal((7, false), (SettingsStore.GetInt("HighestClearedLevelIndex"), ThessilHelper.IsInitFinished));
            // There is no second button, and the log says so.
            Assert.Contains("negativeButton", Assert.Single(game.Failures));
        }
        using var next = device.LogIn();
        Assert.False(SettingsStore.Has("HighestClearedLevelIndex"));
        Assert.Equal(2, Asked("CreateId").Length);
    }

    [Fact]
    public void A_device_without_alerts_ends_the_game_of_a_deleted_account_at_once()
    {
        device.LogIn().Dispose();
        services.Answer("/thessil/Login", """{"result":"deleted"}""");
        using var game = device.Start();
        Device.Info = Device.Info with { Kind = DeviceKind.Desktop };
        var isOver = false;
        Fennoway.Engine.App.Quitting += () => isOver = true;
        game.Meanwhile(() => isOver);
    }

    [Fact]
    public void An_open_record_of_an_older_version_is_taken_over_and_locked()
    {
        var old = services.AddPlayer();
        using (device.Start()) SettingsStore.SetString("THESSIL_LOGIN_INFO", Json.Write(new { userId = old.Id, password = old.Password }));
        using (device.LogIn()) Assert.Equal((old.Id, true), (ThessilHelper.UserId, ThessilHelper.IsReady));
        Assert.DoesNotContain(old.Password, device.Settings);
    }

    [Fact]
    public void A_record_without_its_key_is_laid_aside_and_the_player_gets_another_account()
    {
        using (device.LogIn()) SecretStore.Set("LOCKED_PREFS_KEY", Convert.ToBase64String(new byte[32]));
        using var game = device.LogIn();
        Assert.Equal((true, 2), (ThessilHelper.IsReady, Asked("CreateId").Length));
        Assert.StartsWith("locked:", SettingsStore.GetString("THESSIL_LOGIN_INFO.broken"));
    }

    [Fact]
    public void A_refused_session_is_told_once_before_the_state_changes_and_the_notice_ends_the_game()
    {
        using var game = device.LogIn();
        var told = new List<LoginState>();
        ThessilHelper.OnSessionExpired += () => told.Add(ThessilHelper.CurrentState);
        services.Now += TimeSpan.FromDays(31);
        for (var i = 0; i < 2; i++) Assert.Null(game.Receive(KestromPlatform.CommonDB.Backend.Read(ThessilHelper.SessionKey)));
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
    [InlineData(null, "", LoginResult.NativeLoginFail)]
    [InlineData("", "", LoginResult.NativeLoginFail)]
    [InlineData("anna", "", LoginResult.Success)]
    [InlineData("anna", "/thessil/GetSocialId", LoginResult.KestromLoginFail)]
    [InlineData("anna", "/thessil/LinkSocialId", LoginResult.KestromLoginFail)]
    public void Logging_in_with_an_account_from_elsewhere(string? who, string broken, LoginResult expected)
    {
        foreach (var type in new[] { LoginBridge.TYPE.GOOGLE, LoginBridge.TYPE.FACEBOOK })
        {
            if (broken != "") services.Drop(broken);
            using (var game = device.LogIn())
            {
                Facebook.Init(() => { });
                OutsideLogin.Ask = _ => Task.FromResult(who);
                Assert.Equal(expected, game.Receive(ThessilHelper.SocialLogin(type)));
                Assert.Equal(expected == LoginResult.Success, ThessilHelper.IsSocialLoggedIn);
            }
            Assert.DoesNotContain("anna", device.Settings);

            using var next = device.LogIn();
            Assert.Equal((true, expected == LoginResult.Success), (ThessilHelper.IsReady, ThessilHelper.IsSocialLoggedIn));
            if (!ThessilHelper.IsSocialLoggedIn) continue;
            Facebook.Init(() => { });
            Assert.True(next.Receive(ThessilHelper.DisconnectSocialLogin()));
            Assert.False(ThessilHelper.IsSocialLoggedIn);
        }
    }

    [Theory]
    [InlineData(LoginBridge.TYPE.GOOGLE)]
    [InlineData(LoginBridge.TYPE.FACEBOOK)]
    public void Whoever_logs_in_twice_at_once_hears_two_answers(LoginBridge.TYPE type)
    {
        using var game = device.LogIn();
        OutsideLogin.Ask = _ => Task.FromResult<string?>("anna");
        var logins = new[] { ThessilHelper.SocialLogin(type), ThessilHelper.SocialLogin(type) };
        Assert.Contains(LoginResult.Success, game.Receive(Task.WhenAll(logins)));
    }

    [Fact]
    public void Whoever_comes_back_without_an_answer_has_not_logged_in_even_if_it_comes_late()
    {
        using var game = device.LogIn();
        var answer = new TaskCompletionSource<string?>();
        OutsideLogin.Ask = _ => answer.Task;
        var login = ThessilHelper.SocialLogin(LoginBridge.TYPE.FACEBOOK);
        game.Host.Pause(true);
        game.Host.Pause(false);
        Assert.Equal(LoginResult.NativeLoginFail, game.Await(login, seconds: 4));
        answer.SetResult("anna");
        game.Steps(3);
        Assert.Null(ThessilHelper.GetLoginBridge(LoginBridge.TYPE.FACEBOOK)!.UniqueId);
    }

    [Theory]
    [InlineData(null, """{"data":[{"id":"1","name":"Ben"},{"id":"2"},{}]}""", "1 2")]
    [InlineData(null, """{"data":"none"}""", "")]
    [InlineData(null, "<html>", "")]
    [InlineData("busy", "", "")]
    public void Friends_from_elsewhere(string? error, string answer, string ids)
    {
        using var game = device.LogIn();
        OutsideLogin.Ask = _ => Task.FromResult<string?>("anna");
        Assert.Equal(LoginResult.Success, game.Receive(ThessilHelper.SocialLogin(LoginBridge.TYPE.FACEBOOK)));
        Facebook.Servers = _ => (error, answer);
        Assert.Equal(ids, string.Join(' ', game.Receive(ThessilHelper.GetFriends())));
    }

    [Fact]
    public void Deleting_the_account()
    {
        using var game = device.LogIn();
        services.Answer("/thessil/DeleteId", """{"result":"failure","reason":"busy"}""");
        services.Drop("/thessil/DeleteId");
        string Delete() => game.Receive(ThessilHelper.DeleteUser()).reason;
        Assert.Equal(("busy", "DeleteId response is null", ""), (Delete(), Delete(), Delete()));
        // With the account its session is over. The game learns it from the next call, which may be this one or another.
        Delete();
        Assert.Equal("Not Logined", Delete());
    }

    [Fact]
    public void A_damaged_file_of_secrets_costs_nobody_their_account()
    {
        string? id;
        using (device.LogIn()) id = ThessilHelper.UserId;
        device.Damage("secrets");
        using (device.LogIn()) Assert.Equal((id, true), (ThessilHelper.UserId, ThessilHelper.IsReady));
    }

    [Fact]
    public void An_account_with_one_from_elsewhere_is_deleted_only_after_a_log_in_there()
    {
        using var game = device.LogIn();
        OutsideLogin.Ask = _ => Task.FromResult<string?>("anna");
        game.Receive(ThessilHelper.SocialLogin(LoginBridge.TYPE.GOOGLE));
        ThessilHelper.GetLoginBridge(LoginBridge.TYPE.GOOGLE)!.Reset();
        OutsideLogin.Ask = _ => Task.FromResult<string?>(null);
        Assert.Equal("Login Failed", game.Receive(ThessilHelper.DeleteUser()).reason);
        Assert.Empty(Asked("DeleteId"));
    }

    [Theory]
    [InlineData("", "thessil_user_id")]
    [InlineData("/thessil/Login", "thessil_fail_user_id")]
    public void Whoever_helps_the_player_knows_their_id_also_when_they_could_not_log_in(string broken, string key)
    {
        device.LogIn().Dispose();
        if (broken != "") services.Drop(broken);
        using var game = device.Start();
        var told = new Dictionary<string, string>();
        KestromPlatform.Core.Help.OnSetCustomMetaData = told.Add;
        game.Receive(ThessilHelper.WaitReady());
        Assert.Equal(new Dictionary<string, string> { [key] = ThessilHelper.UserId! }, told);
    }
}
