using KestromPlatform.Core;
using Popups;
using Record;
using ToastMessageSystem;

namespace Fennoway.Tests.Game;

public sealed class SettingPopupTests
{
    [Fact]
    public void Opening_it_changes_nothing_and_each_switch_changes_its_own_setting()
    {
        using var app = new PopupTable();
        PlayerInfo.EnableBgm = false;
        var answer = app.Open("SettingPopup");
        Assert.Equal((false, true, true), Settings);

        foreach (var row in new[] { "Music", "Sound", "Notifications" })
            app.Tap(app.Popup.Node.AllBelow<SlideToggle>().Single(toggle => toggle.Node.Name == row));
        Assert.Equal((true, false, false), Settings);

        app.Click("Exit level");
        Assert.Equal(true, app.Await(answer));
    }

    [Fact]
    public void Support_says_that_it_is_still_to_come_until_there_is_a_desk()
    {
        using var app = new PopupTable();
        Help.OnShowHelp = null;
        SettingPopup.ShowHelpDesk();
        Assert.Contains(Scene.First<ToastMessageView>()!.Node.AllBelow<Label>(), label => label.Text == "It will be implemented soon.");

        var isOpen = false;
        Help.OnShowHelp = () => isOpen = true;
        SettingPopup.ShowHelpDesk();
        Assert.True(isOpen);
    }

    static (bool, bool, bool) Settings => (PlayerInfo.EnableBgm, PlayerInfo.EnableSfx, PlayerInfo.EnableNotify);

    [Theory]
    [InlineData(1, false)]
    [InlineData(0, true)]
    public void After_an_account_was_deleted_the_next_start_begins_anew(int mark, bool keeps)
    {
        using var app = new TestApp();
        SettingsStore.SetInt("ACCOUNT_DELETED", mark);
        SettingsStore.SetInt("HighestClearedLevelIndex", 7);
        SettingPopup.CheckAccountDeletion();
        Assert.Equal(keeps, SettingsStore.Has("HighestClearedLevelIndex"));
    }
}
