using KestromModule.PexoConsent;
using Popups;

namespace Fennoway.Tests.Game;

public sealed class AccountDeletionTests
{
    /// <summary>The popup that is on top of the others.</summary>
    static T? Top<T>() where T : AccountDeletionPopupBase => Scene.Kept.Root.AllBelow<T>().LastOrDefault();

    static void Click(TestHost game, string text)
    {
        game.Steps(40);
        game.Tap(Scene.Kept.Root.AllBelow<PushButton>().Last(button => button.Text == text).Node);
    }

    static void Delete(PopupTable game)
    {
        ((SettingPopup)game.Popup).OnClickDeleteAccount();
        game.Steps(40);
        foreach (var note in Top<AccountDeletionConsentPopup>()!.Node.AllBelow<SlideToggle>()) game.Tap(note.Node);
        Click(game, "CONTINUE");
        game.Steps(40);
        game.Type("DEL 9ETE");
        Click(game, "DELETE");
    }

    [Theory]
    // Who began without a connection is logged in first.
    [InlineData("CreateId", "Your account is deleted")]
    [InlineData("DeleteId", "Your account is deleted")]
    [InlineData("DeleteId Login", "We don't know yet")]
    public void The_player_hears_how_it_went_whatever_answer_gets_lost(string lost, string expected)
    {
        using var services = new RunningServices();
        foreach (var path in lost.Split(' ')) services.Drop("/thessil/" + path, isHeard: true);
        using var game = new PopupTable(services: services);
        game.Receive(KestromPlatform.Thessil.ThessilHelper.WaitReady());
        _ = game.Open("SettingPopup");
        Delete(game);
        bool IsSaid() => Scene.Kept.Root.AllBelow<AccountDeletionRootPopup>().Any(root => root.Node.AllBelow<Label>().Any(label => label.Text.StartsWith(expected)));
        game.Meanwhile(IsSaid, step: 1 / 60d);
    }

    [Theory]
    [InlineData("")]
    // Nobody knows whether it is deleted, until the next start hears so.
    [InlineData("DeleteId Login")]
    public void What_was_bought_goes_with_the_account(string lost)
    {
        using var player = new TestFolder();
        using var services = new RunningServices();
        using (var game = new PopupTable(player.Path, services))
        {
            game.Receive(KestromPlatform.Thessil.ThessilHelper.WaitReady());
            _ = game.Open("RemoveAdsBundlePopup");
            game.Tap(game.Popup.Node.AllBelow<PushButton>().Single(button => button.Text == "$ 4.99").Node);
            Click(game, "Buy");
            game.Until(() => game.Popup is BuySuccessPopup);
            game.Rest();
            game.Click("OK");
            game.Until(() => StoreData.IsAdsFree);
            foreach (var path in lost.Split(' ', StringSplitOptions.RemoveEmptyEntries)) services.Drop("/thessil/" + path, isHeard: true);
            Assert.Equal(lost == "", game.Receive(SettingPopup.ProcessDeleteAccount()).isOk);
        }
        if (lost != "")
            using (var game = new PopupTable(player.Path, services))
            {
                game.Meanwhile(() => Scene.Kept.Root.AllBelow<PushButton>().Any(button => button.Text == "Quit Game"), step: 1 / 60d);
                Click(game, "Quit Game");
            }
        using var next = new PopupTable(player.Path, services);
        next.Steps(60);
        Assert.False(StoreData.IsAdsFree);
    }

    [Fact]
    public void The_player_is_asked_twice_and_may_go_back_from_each_question()
    {
        using var services = new RunningServices();
        using var game = new PopupTable(services: services);
        game.Receive(KestromPlatform.Thessil.ThessilHelper.WaitReady());
        _ = game.Open("SettingPopup");
        var settings = (SettingPopup)game.Popup;

        settings.OnClickDeleteAccount();
        Assert.False(settings.Node.Active);
        foreach (var note in Top<AccountDeletionConsentPopup>()!.Node.AllBelow<SlideToggle>())
        {
            Click(game, "CONTINUE");
            Assert.Null(Top<AccountDeletionConfirmPopup>());
            game.Tap(note.Node);
        }
        Click(game, "CONTINUE");
        Assert.NotNull(Top<AccountDeletionConfirmPopup>());
        // The first one ends the typing.
        game.Key("Escape");
        game.Key("Escape");
        Assert.Null(Top<AccountDeletionConfirmPopup>());
        game.Key("Escape");
        Assert.Equal((null, true), (Top<AccountDeletionConsentPopup>(), settings.Node.Active));

        Delete(game);
        // The session ends with the account, but the player only hears goodbye.
        KestromPlatform.Thessil.ThessilHelper.SetSessionExpire();
        game.Meanwhile(() => Top<AccountDeletionCompletePopup>() != null, step: 1 / 60d);
        Assert.Equal(1, SettingsStore.GetInt("ACCOUNT_DELETED"));
        Assert.Null(Top<SessionExpiredQuitPopup>());

        // The second click of a double one comes before the goodbye can be read, and does not take it away.
        var isOver = false;
        Fennoway.Engine.App.Quitting += () => isOver = true;
        var ok = Top<AccountDeletionCompletePopup>()!.Node.Below<PushButton>()!.Node;
        game.Steps(8);
        game.Tap(ok);
        game.Steps(40);
        Assert.False(isOver);
        game.Tap(ok);
        game.Steps(2);
        Assert.Equal((true, false), (isOver, settings.Node.Active));
    }
}
