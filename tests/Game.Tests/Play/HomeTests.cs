using System.Numerics;
using HeartSystem;
using KestromModule.Ombrel;
using KestromModule.TabSwiper;
using KestromPlatform.Lumeth;
using KestromPlatform.Lumeth.Template;
using KestromPlatform.Thessil;
using Pages;
using Pexmora.Promotion;
using Popups;
using Record;

namespace Fennoway.Tests.Game;

public sealed class HomeTests
{
    /// <summary>The game of a player who has come so far.</summary>
    static PlayedGame After(TestFolder folder, int clearedLevels, int lastShown = -1, RunningServices? services = null)
    {
        using (new TestApp(folder.Path))
        {
            PlayerInfo.HighestClearedLevelIndex = clearedLevels - 1;
            SettingsStore.SetInt("LastShownIndex", lastShown < 0 ? clearedLevels : lastShown);
        }
        return new PlayedGame(folder.Path, services);
    }

    static string? PlayText => Scene.First<PlayButtonHandler>()?.ButtonRoot.Get<PushButton>()!.Text;

    [Fact]
    public void The_play_button_counts_up_after_a_level_was_won()
    {
        using var folder = new TestFolder();
        using var game = After(folder, clearedLevels: 2, lastShown: 1);
        game.Until(() => game.Page == "MainPage");
        var entered = Frame.Time;
        Assert.Equal("LEVEL 2", PlayText);
        game.Until(() => PlayText == "LEVEL 3");
        Assert.Equal(2.9, Frame.Time - entered, 0.1);
        game.ArriveHome();
    }

    [Theory]
    // It counts up to the level that was opened.
    [InlineData(10, true, "")]
    // A gift lies on the way to the tenth level.
    [InlineData(9, true, "")]
    // What the game offers comes first, and keeps it waiting by itself.
    [InlineData(10, true, nameof(HavingFunPopup))]
    [InlineData(10, false, nameof(HavingFunPopup))]
    [InlineData(7, false, nameof(WinstreakOpenPopup))]
    [InlineData(15, true, nameof(OstrelRaceEnterPopup))]
    [InlineData(15, false, nameof(OstrelRaceEnterPopup))]
    public void A_press_on_the_waiting_play_button_counts_when_nothing_is_before_it_any_more(int cleared, bool hasJustWon, string offer)
    {
        using var folder = new TestFolder();
        using (new TestApp(folder.Path))
            foreach (var popup in new[] { nameof(HavingFunPopup), nameof(WinstreakOpenPopup) })
                BasePopupHandler.SetHaveEverSeen(popup, popup != offer);
        using var services = new RunningServices();
        using var game = After(folder, cleared, lastShown: hasJustWon ? cleared - 1 : cleared, services);
        game.Until(() => game.Page == "MainPage" && game.IsLocked);
        game.Steps(20);
        game.Click(PlayText!);
        game.Steps(20);
        Assert.Equal("", game.Popup);
        if (offer != "")
        {
            game.Expect("MainPage", offer, seconds: 5);
            game.Key("Escape");
        }
        game.Expect("MainPage", "ReadyPopup", seconds: 5);
        var button = Scene.First<PlayButtonHandler>()!.ButtonRoot.Get<PushButton>()!;
        Assert.Equal(($"LEVEL {cleared + 1}", false), (button.Text, button.IsHeldDown));
    }

    [Theory]
    [InlineData("gear", nameof(SettingPopup), nameof(HomeTab))]
    [InlineData("Coins", "", nameof(ShopTab))]
    // They are full: no press leads anywhere.
    [InlineData("Hearts", "", nameof(HomeTab))]
    [InlineData("Leaderboard", "", nameof(LeaderboardTab))]
    public void After_a_win_the_last_press_stays_down_and_is_followed_as_soon_as_it_can_be(string pressed, string popup, string tab)
    {
        using var folder = new TestFolder();
        using var game = After(folder, clearedLevels: 5);
        game.ArriveHome();
        game.SkipLevel(6);
        game.Expect("PlayPage", "ClearPopup");
        game.Click("NEXT");
        game.Until(() => PageManager.CurrentPage is MainPage);
        // The map shines through.
        game.Steps(6);
        game.Click(pressed == "gear" ? "Shop" : "gear");
        game.Click(pressed);
        var down = Scene.First<MainPage>()!.Node.AllBelow<Button>().Where(button => button.State == ControlState.Pressed);
        Assert.Equal(pressed, down.First().Node.Name);
        game.Until(() => !game.IsLocked);
        game.Steps(60);
        Assert.Equal((popup, tab), (game.Popup, TabSwiper.GetTabSwiper(MainPageTabSwiperType.MainPage)!.CurrentTab!.GetType().Name));
        Assert.Empty(down);
    }

    [Theory]
    [InlineData(0.5, "MainPage")]
    [InlineData(0.65, "MainPage")]
    [InlineData(0.8, "MainPage")]
    [InlineData(1.1, "PlayPage")]
    public void Whoever_buys_a_booster_and_presses_the_price_again_does_not_start_the_level_behind_it(double pause, string page)
    {
        using var folder = new TestFolder();
        using var game = After(folder, clearedLevels: 5);
        game.ArriveHome();
        Wallet.Use(Item.ReadyMagnet, Wallet.GetItemCount(Item.ReadyMagnet));
        Wallet.Gain(Item.Coin, 180);
        game.Click("LEVEL 6");
        game.Expect("MainPage", "ReadyPopup");
        game.Click("magnet");
        game.Expect("MainPage", nameof(BoosterItemPopup));
        // PLAY lies behind the upper part.
        var price = Scene.First<BoosterItemPopup>()!.Node.AllBelow<PushButton>().Single(button => button.Text == "180").Node.Middle() + new Vector2(0, 50);
        game.Tap(price);
        game.Steps((int)(pause * 60) - 1);
        game.Tap(price);
        game.Steps(180);
        Assert.Equal((page, 3), (game.Page, Wallet.GetItemCount(Item.ReadyMagnet)));
    }

    [Fact]
    public void A_press_before_a_late_invitation_counts_like_any_other()
    {
        using var folder = new TestFolder();
        using (new TestApp(folder.Path))
            foreach (var popup in new[] { nameof(HavingFunPopup), nameof(WinstreakOpenPopup) }) BasePopupHandler.SetHaveEverSeen(popup, true);
        using var services = new RunningServices();
        var answer = new TaskCompletionSource();
        services.Delay("/ostrel/GetRankings", answer.Task);
        using var game = After(folder, clearedLevels: 15, services: services);
        game.Until(() => game.Page == "MainPage" && !game.IsLocked);
        game.Steps(120);
        Assert.Equal("", game.Popup);
        answer.SetResult();
        game.Meanwhile(() => game.IsLocked, 1 / 60d);
        game.Steps(10);
        game.Click("LEVEL 16");
        game.Expect("MainPage", nameof(OstrelRaceEnterPopup), seconds: 5);
        game.Key("Escape");
        game.Expect("MainPage", "ReadyPopup", seconds: 5);
    }

    [Fact]
    public void Without_a_heart_the_play_button_leads_to_new_ones_which_are_counted_as_they_land()
    {
        using var folder = new TestFolder();
        using var game = After(folder, clearedLevels: 1);
        game.ArriveHome();
        HeartManager.Instance.UseHeart(5);
        game.Click("LEVEL 2");
        game.Expect("MainPage", "HeartStorePopup");
        var bar = Scene.First<HeartStatusView>()!.Node.Get<WalletBar>()!;
        List<string> shown = [];
        game.Click("75");
        game.Until(() =>
        {
            if (shown.LastOrDefault() != bar.Count!.Text) shown.Add(bar.Count.Text);
            return !game.IsLocked;
        });
        Assert.Equal(["0", "1", "2", "3", "4", "5"], shown);
        Assert.Equal("Full", bar.Text);
    }

    [Fact]
    public void The_bars_of_the_map_tell_the_same_as_an_offer_before_them()
    {
        using var folder = new TestFolder();
        using var game = After(folder, clearedLevels: 1);
        game.ArriveHome();
        HeartManager.Instance.UseHeart(3);
        game.Steps(90);
        game.Click("Hearts");
        game.Expect("MainPage", "HeartStorePopup");
        for (var frames = 150; frames > 0; frames--, game.Step())
            Assert.True(Seen<Label>().Select(label => label.Text).Where(text => text is [_, _, ':', _, _]).ToArray() is [var one, var other] && one == other);
        game.Click("REFILL");
        Assert.Equal(["155", "155"], Seen<CoinStatusView>().Select(coins => coins.Node.Get<WalletBar>()!.Text));

        static IEnumerable<T> Seen<T>() where T : class => new[] { Scene.Current, Scene.Kept }.SelectMany(scene => scene.Root.AllBelow<T>());
    }

    [Fact]
    public void The_bar_that_has_counted_the_coins_of_a_streak_counts_also_what_they_buy()
    {
        using var folder = new TestFolder();
        using (new TestApp(folder.Path))
        {
            BasePopupHandler.SetHaveEverSeen(nameof(WinstreakOpenPopup), true);
            (WinstreakManager.Instance.LastShownProgress, WinstreakManager.Instance.CurrentWinStreak) = (4, 5);
        }
        using var game = After(folder, clearedLevels: 12);
        game.ArriveHome();
        Wallet.Use(Item.ReadyMagnet, Wallet.GetItemCount(Item.ReadyMagnet));
        game.Click("LEVEL 13");
        game.Expect("MainPage", "ReadyPopup");
        var bar = Scene.First<ReadyPopup>()!.coinStatusView.Node.Get<WalletBar>()!;
        Assert.Equal("250", bar.Text);
        game.Click("magnet");
        game.Expect("MainPage", nameof(BoosterItemPopup));
        game.Click("180");
        Assert.Equal("70", bar.Text);
    }

    [Fact]
    public void Nothing_behind_the_wheel_tells_where_it_will_stop()
    {
        using var folder = new TestFolder();
        using var game = After(folder, clearedLevels: 5);
        Dice.Seed(1);
        game.ArriveHome();
        string[] Bars() => [.. Scene.First<MainPage>()!.Node.AllBelow<WalletBar>().Select(bar => $"{bar.Count?.Text} {bar.Text}")];
        for (var areHearts = false; !areHearts; game.Step(24 * 60 * 60))
        {
            var before = Bars();
            game.Tap(Scene.First<DailySpinButton>()!.Node.Below<Button>()!);
            game.Expect("MainPage", nameof(DailySpinPopup));
            game.Click("SPIN");
            game.Steps(120);
            Assert.Equal(before, Bars());
            areHearts = HeartManager.Instance.IsInfiniteHeart();
            game.Expect("MainPage", nameof(DailySpinPopup));
            game.Click("CLAIM");
            game.ArriveHome();
            // By now they have landed there. Coins may still fly.
            if (areHearts) Assert.NotEqual(before, Bars());
        }
    }

    [Fact]
    public void Who_quits_before_they_are_praised_gets_their_coins_at_the_next_start()
    {
        using var folder = new TestFolder();
        using var game = After(folder, clearedLevels: 5);
        game.ArriveHome();
        game.SkipLevel(6);
        using var killed = folder.Snapshot();
        foreach (var start in new[] { "first", "second" })
        {
            using var again = new PlayedGame(killed.Path);
            again.ArriveHome();
            Assert.Equal((start, 210), (start, Wallet.GetItemCount(Item.Coin)));
        }
    }

    [Fact]
    public void Who_clears_a_level_finds_themselves_higher_on_the_leaderboard()
    {
        using var folder = new TestFolder();
        using var services = new RunningServices();
        using (new TestApp(folder.Path)) PlayerInfo.HighestClearedLevelIndex = 4;
        using var game = new PlayedGame(folder.Path, services);
        game.ArriveHome();
        game.Meanwhile(() => ThessilHelper.IsReady);
        game.SkipLevel(6);
        game.Expect("PlayPage", "ClearPopup");
        game.Click("NEXT");
        game.ArriveHome();
        game.Click("Leaderboard");
        game.Meanwhile(() => Scene.First<LeaderboardHandler>() is { State: LeaderboardState.Connected }, 1 / 60d);
        var mine = Scene.First<LeaderboardHandler>()!.Table.MyItem.Data as LumethPlayerItemData;
        Assert.Equal((6, 6), (mine?.Score1, mine?.Score2));
    }

    [Fact]
    public void Tabs_change_by_their_buttons_only()
    {
        using var folder = new TestFolder();
        using var game = After(folder, clearedLevels: 1);
        game.ArriveHome();
        var tabs = TabSwiper.GetTabSwiper(MainPageTabSwiperType.MainPage)!;
        game.Drag(new Vector2(250, 300), new Vector2(-250, 300));
        game.Steps(30);
        Assert.IsType<HomeTab>(tabs.CurrentTab);
        game.Click("Leaderboard");
        game.Steps(30);
        Assert.IsType<LeaderboardTab>(tabs.CurrentTab);
    }

    [Theory]
    [InlineData("YES", "RateUsPopup")]
    [InlineData("No", "SendUsFeedbackPopup")]
    public void Who_has_fun_is_asked_to_say_so_and_who_has_none_for_the_reason(string answer, string question)
    {
        using var folder = new TestFolder();
        using var game = After(folder, clearedLevels: 10);
        game.Expect("MainPage", "HavingFunPopup");
        game.Click(answer);
        game.Expect("MainPage", question);
    }

    [Fact]
    public void Who_is_asked_for_stars_can_tap_them()
    {
        using var app = new PopupTable();
        var closed = app.Open(nameof(RateUsPopup));
        app.Tap(app.Popup.Node.AllBelow<Image>().First(image => image.Node.Name == "star").Node);
        app.Await(closed);
    }

    [Fact]
    public void After_the_last_level_there_is_nothing_to_play()
    {
        using var folder = new TestFolder();
        using var game = After(folder, clearedLevels: 1000);
        game.ArriveHome();
        game.Click("Coming soon");
        game.Steps(30);
        Assert.Equal(("MainPage", ""), (game.Page, game.Popup));
    }

    [Fact]
    public void The_back_key_pauses_a_level_once_it_has_begun()
    {
        using var folder = new TestFolder();
        using var game = After(folder, clearedLevels: 1);
        game.ArriveHome();
        game.Click("LEVEL 2");
        game.Expect("MainPage", "ReadyPopup");
        game.Click("PLAY");
        game.Until(() => game.Popup == "TutorialPopup" && !game.IsLocked);
        game.FollowTutorial();
        game.Expect("PlayPage");
        game.Key("Escape");
        game.Expect("PlayPage", "SettingPopup");
        game.Key("Escape");
        game.Expect("PlayPage");
        game.Host.Pause(true);
        game.Host.Pause(false);
        game.Expect("PlayPage", "SettingPopup");
    }

    [Fact]
    public void The_offer_to_remove_ads_is_gone_with_them_as_soon_as_they_were_removed_in_the_shop()
    {
        using var folder = new TestFolder();
        using var game = After(folder, clearedLevels: 5);
        game.ArriveHome();
        var offer = Scene.First<RemoveAdsBundleBanner>()!.Node;
        Assert.True(offer.Active);

        game.Click("Shop");
        game.Steps(60);
        game.Click("$ 4.99");
        PushButton? Buy() => Scene.Kept.Root.AllBelow<PushButton>().FirstOrDefault(button => button.Text == "Buy");
        game.Until(() => Buy() != null);
        game.Steps(30);
        game.Tap(Buy()!.Node);
        game.Expect("MainPage", "BuySuccessPopup");
        game.Click("OK");
        game.Until(() => StoreData.IsAdsFree);
        Assert.False(offer.Active || AdManager.Instance!.Running);
    }
}
