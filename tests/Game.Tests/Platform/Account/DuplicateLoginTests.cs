using KestromPlatform.Syndril;
using KestromPlatform.Thessil;
using Choice = KestromPlatform.Syndril.ResolveDataConflictResult;

namespace Fennoway.Tests.Game;

/// <summary>Anna plays on two devices, each with an account of its own, and logs in on both with the same one from elsewhere.</summary>
public sealed class DuplicateLoginTests : IDisposable
{
    const LoginBridge.TYPE Google = LoginBridge.TYPE.GOOGLE;

    readonly RunningServices services = new();
    readonly PlayersDevice old, fresh;

    public DuplicateLoginTests() => (old, fresh) = (new PlayersDevice(services), new PlayersDevice(services));

    public void Dispose()
    {
        old.Dispose();
        fresh.Dispose();
        services.Dispose();
    }

    /// <summary>Answers the account that she has there, and how it went.</summary>
    static (string? Account, LoginResult Result) LogInAsAnna(PlayersDevice device, int coins, Choice choice, Disk? disk = null)
    {
        using var game = device.LogIn(disk);
        new Purse(choice).Use();
        Purse.Count = coins;
        OutsideLogin.Ask = _ => Task.FromResult<string?>("anna");
        var account = ThessilHelper.UserId;
        var result = game.Receive(ThessilHelper.SocialLogin(Google));
        game.Receive(SyndrilHelper.SyncWithSocialLoginResult(result, Google));
        Assert.True(ThessilHelper.IsReady);
        return (account, result);
    }

    [Theory]
    [InlineData(Choice.SelectServer, "", "old", 50)]
    [InlineData(Choice.SelectServer, "/thessil/Login", "fresh", 7)]
    [InlineData(Choice.SelectServer, "/syndril/LoadDataIfNotEqual", "fresh", 7)]
    [InlineData(Choice.SelectServer, "/syndril/UpdateDeviceId", "fresh", 7)]
    [InlineData(Choice.SelectClient, "", "fresh", 7)]
    [InlineData(Choice.SelectClient, "/thessil/LinkSocialId", "fresh", 7)]
    [InlineData(Choice.SelectClient, "/syndril/ReplaceDataIfNotEqual", "fresh", 7)]
    [InlineData(Choice.Error, "", "fresh", 7)]
    public void Who_chose_an_account_keeps_it_and_after_any_failure_the_one_they_had(Choice choice, string broken, string kept, int coins)
    {
        var (oldAccount, _) = LogInAsAnna(old, 50, Choice.Error);
        fresh.LogIn().Dispose();
        using (var game = fresh.LogIn())
        {
            // Dropped after the first log-in, which asks the same.
            if (broken != "") services.Drop(broken);
            new Purse(choice).Use();
            Purse.Count = 7;
            OutsideLogin.Ask = _ => Task.FromResult<string?>("anna");
            var isDone = broken == "" && choice != Choice.Error;
            Assert.Equal(isDone ? LoginResult.SuccessWithResolveDuplicateLogin : LoginResult.KestromLoginFail, game.Receive(ThessilHelper.SocialLogin(Google)));
            Assert.Equal((isDone, coins), (ThessilHelper.IsSocialLoggedIn, Purse.Count));
        }
        using var next = fresh.LogIn();
        Assert.Equal((true, kept == "old"), (ThessilHelper.IsReady, ThessilHelper.UserId == oldAccount));
    }

    /// <summary>The link went to the other device while this one was off.</summary>
    [Theory]
    [InlineData(Choice.SelectServer, true, true)]
    [InlineData(Choice.SelectClient, false, true)]
    [InlineData(Choice.Error, false, false)]
    public void A_link_that_moved_is_found_out_at_the_next_start(Choice choice, bool takesOther, bool staysLinked)
    {
        var (mine, _) = LogInAsAnna(old, 50, Choice.Error);
        var (others, _) = LogInAsAnna(fresh, 7, Choice.SelectClient);
        using var game = old.Start();
        new Purse(choice).Use();
        Assert.True(game.Receive(ThessilHelper.WaitReady()));
        Assert.Equal((takesOther ? others : mine, staysLinked, true), (ThessilHelper.UserId, ThessilHelper.IsSocialLoggedIn, ThessilHelper.IsReady));
    }

    [Fact]
    public void A_game_that_never_can_choose_leaves_the_player_the_account_they_had()
    {
        var (mine, _) = LogInAsAnna(old, 50, Choice.Error);
        LogInAsAnna(fresh, 7, Choice.SelectClient);
        using var game = old.Start();
        game.Meanwhile(() => ThessilHelper.CurrentState == LoginState.DuplicateLogin);
        Assert.True(game.Await(ThessilHelper.WaitReady(), seconds: 16));
        Assert.Equal((mine, false), (ThessilHelper.UserId, ThessilHelper.IsSocialLoggedIn));
    }

    [Fact]
    public void Whenever_the_game_is_killed_meanwhile_the_player_has_one_of_the_two_accounts()
    {
        var (theirs, _) = LogInAsAnna(old, 50, Choice.Error);
        FailingDisk disk;
        var operation = 0;
        do
        {
            using var device = new PlayersDevice(services);
            string? mine;
            using (device.LogIn()) mine = ThessilHelper.UserId;
            LogInAsAnna(device, 7, Choice.SelectServer, disk = new FailingDisk(++operation, forGood: true));
            using var next = device.LogIn();
            Assert.True(ThessilHelper.IsReady);
            Assert.Contains(ThessilHelper.UserId, disk.HasFailed ? [mine, theirs] : new[] { theirs });
        }
        while (disk.HasFailed);
    }
}
