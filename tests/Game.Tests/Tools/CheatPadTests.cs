using HeartSystem;
using KestromModule.CheatPad;
using KestromModule.CheatPadTimeUtilityExtension;
using KestromModule.Ombrel;
using Pages;
using Popups;
using Record;
using Tessaro;
using Utility;

namespace Fennoway.Tests.Game;

public sealed class CheatPadTests : IDisposable
{
    readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData(3, false, true)]
    [InlineData(2, false, false)]
    [InlineData(0, true, true)]
    public void It_opens_once_for_each_time_that_three_fingers_or_the_right_button_are_held(int fingers, bool isRightButton, bool opens)
    {
        using var game = TestedGame.Start(folder);
        for (var finger = 1; finger <= fingers; finger++) InputQueue.PointerDown(finger, new(finger, 5));
        if (isRightButton) InputQueue.KeyDown("MouseRight");
        game.Steps(2, 0.25);
        Assert.False(TestedGame.Pad.IsActive);
        game.Step();
        Assert.Equal(opens, TestedGame.Pad.IsActive);

        CheatPadManager.Instance.CloseCheatPad();
        game.Steps(100);
        Assert.False(TestedGame.Pad.IsActive);
    }

    [Fact]
    public void Players_have_none()
    {
        using var app = new PlayingApp();
        Assert.Null(CheatPadManager.Instance.CheatPadObject);
        CheatManager.Instance.AddCheatButtons(new Offer());
        Assert.Empty(CheatManager.Instance.GetCheatInfos());
        var block = new Node("Block", app.Root);
        block.Add<CheatObject>();
        Assert.False(block.Active, "they would see it for a frame");

        Profile.SetUserLv(Profile.ENABLE_CHEAT);
        Profile.SetUserLv(Profile.DEFAULT_USER_LV);
        CheatPadManager.Instance.OpenCheatPad();
        Assert.False(TestedGame.Pad.IsActive);
    }

    sealed class Offer
    {
        [Cheat("Anything")]
        public void Cheat() { }
    }

    [Fact]
    public void A_page_brings_its_tab_and_takes_it_away()
    {
        using var game = TestedGame.Start(folder);
        game.HoldRightButton();
        Assert.Equal(["Time Utility", "Cheat", "Solver", "PlayRecord", "Log"], TestedGame.Tabs.Take(5));
        Assert.NotNull(TestedGame.Pad.Node.Below<TimeUtilityCheatView>());

        game.Key("Escape");
        Assert.False(TestedGame.Pad.IsActive);
        PageManager.Change("PlayPage", new PlayPageParam { levelIndex = 16 });
        game.Expect("PlayPage");
        Assert.DoesNotContain("Time Utility", TestedGame.Tabs);
        game.HoldRightButton();
        Assert.Equal(["FailLevel", "ClearPhase", "PrevLevel", "NextLevel", "Restart"], Cheats);
        Assert.Empty(game.Failures);
    }

    [Fact]
    public void What_the_page_offers_is_one_press_away()
    {
        using var game = TestedGame.Start(folder);
        var (coins, hearts) = (Wallet.GetItemCount(Item.Coin), Wallet.GetItemCount(Item.Heart));
        game.OpenTab("Cheat");
        Assert.Equal(
        [
            "Reset FirstItem History", "Coin +1000", "Coin -1000", "Heart +1", "Heart -1", "Infinite Heart +30", "Infinite Heart -30",
            "ReadyBooster +1", "ReadyBooster -1", "IngameBooster +1", "IngameBooster -1", "AdsFree Reset", "DailySpin Reset", "HavingFun Reset",
        ], Cheats);
        game.Press("Coin +1000");
        game.Press("Heart -1");

        // A button that was used before does only what it says now.
        game.OpenTab("Time Utility");
        game.OpenTab("Cheat");
        game.Press("Coin +1000");
        game.Steps(60);
        Assert.Equal((coins + 2000, hearts - 1), (Wallet.GetItemCount(Item.Coin), HeartManager.Instance.GetCurrentHeartCount()));
        Assert.Empty(game.Failures);
    }

    [Fact]
    public void Who_gives_their_freedom_from_ads_back_is_offered_it_again()
    {
        using var game = TestedGame.Start(folder);
        RemoveAdsBundleBanner offer() => Scene.First<RemoveAdsBundleBanner>(withInactive: true)!;
        Owned.Gain("adsfree", 1);
        Owned.Save();
        Assert.False(offer().Node.Active);
        var isStripShown = false;
        AdKit.House.Banner = isShown => isStripShown = isShown;
        game.OpenTab("Cheat");
        game.Press("AdsFree Reset");
        Assert.True(offer().Node.Active);
        // It would lie over the tabs.
        game.Steps(300);
        Assert.False(isStripShown);

        using var killed = folder.Snapshot();
        using var next = new PlayedGame(killed.Path);
        next.ArriveHome();
        Assert.True(offer().Node.Active);
    }

    [Fact]
    public void There_is_no_next_level_after_the_last()
    {
        using var game = TestedGame.Start(folder);
        var last = LevelLoader.LevelSettings!.maxLevel - 1;
        PlayerInfo.HighestClearedLevelIndex = last - 1;
        var param = new PlayPageParam { levelIndex = last };
        PageManager.Change("PlayPage", param);
        game.Until(() => game.Page == "PlayPage");
        ((PlayPage)PageManager.CurrentPage!).CheatNext();
        Assert.Equal((last, last - 1), (param.levelIndex, PlayerInfo.HighestClearedLevelIndex));
        ((PlayPage)PageManager.CurrentPage!).CheatPrev();
        Assert.Equal(last - 1, param.levelIndex);
    }

    static IEnumerable<string> Cheats => TestedGame.Pad.Node.AllBelow<CheatPadButton>().Select(button => button.Node.Get<PushButton>()!.Text);

    [Fact]
    public void Tomorrow_comes_with_a_press()
    {
        using var game = TestedGame.Start(folder);
        var (day, jumps) = (ServerTimeManager.GetLocalCurrentServerTime().Date, new Jumps());
        TimeUtilityCheatView.Listeners.Add(jumps);
        DailySpinManager.Instance.SetDidToday(true);
        game.OpenTab("Time Utility");
        game.Press("+1 day");
        Assert.False(DailySpinManager.Instance.GetDidToday());
        Assert.Equal(day.AddDays(1), ServerTimeManager.GetLocalCurrentServerTime().Date);

        TestedGame.Pad.Node.Below<CheatPadInputField>()!.Text = "-1440";
        game.Press("JUMP");
        TestedGame.Pad.Node.Below<CheatPadInputField>()!.Text = "1.5";
        game.Press("JUMP");
        game.Press("Back to the real time");
        Assert.Equal((0, 2, 1), (ClientTime.JumpSec, jumps.Changes, jumps.Resets));
    }

    sealed class Jumps : ITimeCheatListener
    {
        public int Changes, Resets;
        public void OnChangeTime() => Changes++;
        public void OnResetTime() => Resets++;
    }

    [Fact]
    public void The_settings_of_a_tester_have_a_block_for_the_device()
    {
        using var game = TestedGame.Start(folder);
        Frame.Rate = 45;
        var (frames, overlay) = OpenSettings(game);
        Assert.Equal((1, 45, false), (frames.Value, Frame.Rate, overlay.IsOn));
        game.Tap(frames);
        game.Tap(frames.Node.AllBelow<Button>()[1]);
        Assert.Equal(30, Frame.Rate);

        game.Tap(overlay);
        game.Key("Escape");
        game.Expect("MainPage");
        Assert.True(OpenSettings(game).Overlay.IsOn);
        Assert.NotNull(Scene.First<PerformanceOverlay>());
    }

    static (DropDown Frames, CheatPadToggle Overlay) OpenSettings(PlayedGame game)
    {
        SettingPopup.AskAsync().Forget();
        game.Expect("MainPage", "SettingPopup");
        var block = Scene.First<SettingPopupCheatObject>()!.Node;
        return (block.AllBelow<DropDown>()[1], block.Below<CheatPadToggle>()!);
    }

    [Fact]
    public void What_was_set_is_there_again()
    {
        using var app = new TestApp();
        var (before, after) = (CheatPadInputField.Build("", key: "levels"), CheatPadInputField.Build("", key: "levels"));
        before.Text = "1-30";
        before.Save();
        SettingsStore.SetInt("random", 5);
        var toggle = CheatPadToggle.Build("", key: "random");
        app.Root.Holds(after, toggle);
        app.Step();
        Assert.Equal(("1-30", true), (after.Text, toggle.IsOn));
    }

    [Theory]
    [InlineData(1.25f, false, 1.2f, "x1.2")]
    [InlineData(1.35f, false, 1.4f, "x1.4")]
    [InlineData(2.05f, false, 2, "x2.0")]
    [InlineData(3, true, 3, "x3")]
    public void A_slider_stops_at_tenths(float pulled, bool isInteger, float value, string text)
    {
        using var app = new TestApp();
        var slider = CheatPadSliderField.Build("", 0, 5, 0, isInteger);
        app.Root.Holds(slider);
        app.Step();
        slider.Node.Below<Slider>()!.Value = pulled;
        Assert.Equal(value, slider.Value);
        Assert.Contains(text, slider.Node.AllBelow<Label>().Select(label => label.Text));
    }
}
