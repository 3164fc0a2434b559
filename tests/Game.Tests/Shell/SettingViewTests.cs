using Pages;
using Record;

namespace Fennoway.Tests.Game;

public sealed class SettingViewTests
{
    [Fact]
    public void It_stays_until_it_is_closed_and_remembers_what_is_switched()
    {
        using var app = new PopupTable();
        var view = SettingView.Build().Get<SettingView>()!;
        app.Root.Holds(view);
        PlayerInfo.EnableSfx = false;
        var answer = view.ShowAsync();
        app.Steps(30);
        var toggles = view.Node.AllBelow<SlideToggle>().ToDictionary(toggle => toggle.Node.Name);
        Assert.False(toggles["Sound"].IsOn);

        app.Tap(toggles["Music"]);
        app.Tap(toggles["Sound"]);
        Assert.Equal((false, true), (PlayerInfo.EnableBgm, PlayerInfo.EnableSfx));

        app.Tap(view.Node.Find("Box/Quit Game")!);
        app.Rest();
        app.Click("close");
        Assert.False(answer.IsCompleted);

        app.Tap(view.Node.Find("Box/close")!);
        Assert.Equal(SettingViewResult.Exit, app.Await(answer));
        Assert.False(view.Node.Active);
    }
}
