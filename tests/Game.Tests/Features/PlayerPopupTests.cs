using KestromModule.Core;
using KestromModule.Ombrel;
using KestromPlatform.Corvin;
using KestromPlatform.Thessil;
using Popups;
using Record;

namespace Fennoway.Tests.Game;

public class PlayerPopupTests
{
    [Theory]
    [InlineData("ab", NameCheck.TooShort)]
    [InlineData("    ", NameCheck.TooShort)]
    [InlineData("abc", NameCheck.Acceptable)]
    [InlineData("Dickens", NameCheck.Acceptable)]
    [InlineData("Bash It All", NameCheck.Acceptable)]
    [InlineData("Sh1tty Kart", NameCheck.Blocked)]
    [InlineData("f.u.c.k", NameCheck.Blocked)]
    public void Names_are_long_enough_and_clean(string name, NameCheck check)
    {
        using var app = new TestApp();
        Assert.Equal(check, InputNamePopup.ValidateName(name));
    }

    [Fact]
    public void A_name_that_is_refused_keeps_the_popup_open_and_a_good_one_is_kept()
    {
        using var app = new PopupTable();
        TeamDBController.Instance.Initialize(new Corvin());
        (ThessilHelper.Info, ThessilHelper.SessionKey) = (new() { userId = "me" }, "session");
        var answer = app.Open("InputNamePopup", "ab");
        app.Key("Enter");
        Assert.False(answer.IsCompleted);

        // Without a click into the line.
        app.Type("c");
        app.Click("OK");
        Assert.False(answer.IsCompleted, "nobody can be told");

        ThessilHelper.CurrentState = LoginState.Connected;
        app.Key("Enter");
        Assert.Equal("abc", app.Await(answer));
        Assert.Equal("abc", ExternalFunctionsDelegate.MyName);
        app.Steps(90);
        Assert.Empty(app.Failures);
    }

    [Fact]
    public void Who_started_without_a_connection_is_logged_in_while_they_type_their_name()
    {
        using var services = new RunningServices();
        services.Drop("/thessil/CreateId");
        using var app = new PopupTable(services: services);
        app.Meanwhile(() => ThessilHelper.CurrentState == LoginState.Disconnected);
        _ = app.Open("InputNamePopup");
        app.Meanwhile(() => ThessilHelper.IsReady);
    }

    [Fact]
    public void Who_has_no_name_gets_one_and_keeps_it()
    {
        using var app = new TestApp();
        var name = ExternalFunctionsDelegate.MyName;
        Assert.Matches("^User[0-9]{6}$", name);
        Assert.Equal(name, ExternalFunctionsDelegate.MyName);
    }

    [Theory]
    [InlineData("YES", true)]
    [InlineData("No", false)]
    public void After_ten_levels_the_player_is_asked_once_whether_they_have_fun(string choice, bool isFun)
    {
        using var app = new PopupTable();
        PlayerInfo.HighestClearedLevelIndex = 8;
        Assert.False(HavingFunPopup.NeedShowPopup);
        PlayerInfo.HighestClearedLevelIndex = 9;
        Assert.True(HavingFunPopup.NeedShowPopup);

        var answer = app.Open("HavingFunPopup");
        app.Click(choice);
        Assert.Equal(isFun, app.Await(answer));
        Assert.False(HavingFunPopup.NeedShowPopup);
    }

    [Fact]
    public void The_ribbon_of_a_hard_level_takes_all_touches_and_goes_by_itself()
    {
        using var app = new PopupTable();
        var end = PopupManager.ShowAsync("ReadyRibbonHardPopup");
        app.Step();
        var start = Frame.Time;
        Assert.True(ScreenMultiLock.IsLock);
        app.Await(end);
        Assert.InRange(Frame.Time - start, 1.1, 1.4);
        Assert.False(ScreenMultiLock.IsLock);
        Assert.Empty(app.Failures);
    }
}
