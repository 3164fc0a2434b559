using System.Numerics;
using HeartSystem;
using Pages;
using Popups;
using Record;
using Tessaro;

namespace Fennoway.Tests.Game;

public sealed class LevelEndPopupTests
{
    const int Level12 = 11;

    static FailPopupParameter Failure(int levelIndex = Level12) =>
        new() { levelIndex = levelIndex, gameEndResult = new GameEndResult(GameEndReason.MOVE, 5) };

    [Fact]
    public void Each_continue_of_a_level_costs_more_up_to_500()
    {
        using var app = new PopupTable();
        Wallet.Gain(Item.Coin, 5000);
        foreach (var price in new[] { 100, 200, 300, 400, 500, 500 })
        {
            var before = Wallet.GetItemCount(Item.Coin);
            var answer = app.Open("ContinuePopup");
            app.Click($"{price}");
            Assert.Equal(true, app.Await(answer));
            Assert.Equal(price, before - Wallet.GetItemCount(Item.Coin));
            // Nobody fills the row again at once.
            app.Step(1);
        }
        ContinuePopup.ResetRetryCount();
        Assert.Equal(100, ContinuePopup.ContinuePrice);
    }

    [Fact]
    public void Without_the_coins_nothing_is_paid_and_the_offer_stays()
    {
        using var app = new PopupTable();
        Wallet.Use(Item.Coin, Wallet.GetItemCount(Item.Coin));
        Wallet.Gain(Item.Coin, 99);
        var answer = app.Open("ContinuePopup");
        app.Click("100");
        Assert.False(answer.IsCompleted);
        Assert.Equal(99, Wallet.GetItemCount(Item.Coin));
    }

    [Fact]
    public void A_kill_while_a_level_is_lost_takes_heart_and_streak_together_or_neither()
    {
        using var folder = new TestFolder();
        var disk = new WatchedDisk();
        using var app = new TestHost(folder.Path, disk: disk);
        app.Host.StartGame(firstScene: null);
        app.Await(Platform.InitAsync());
        LevelLoader.Initialize();
        HeartManager.Instance.GetCurrentHeartCount();
        PlayerInfo.HighestClearedLevelIndex = Level12 - 1;
        BasePopupHandler.SetHaveEverSeen(nameof(WinstreakOpenPopup), true);
        WinstreakManager.Instance.CurrentWinStreak = 3;
        SettingsStore.Save();

        List<(int, int)> kept = [];
        disk.SettingsWritten += () => kept.Add((HeartManager.Instance.GetCurrentHeartCount(), WinstreakManager.Instance.CurrentWinStreak));
        KestromModule.Ombrel.PopupManager.Show("FailPopup", Failure());
        app.Steps(60);
        Assert.Equal([(4, 0)], kept.Distinct());
    }

    [Theory]
    [InlineData("close", false, 2)]
    [InlineData("a slip beside it", false, 2)]
    [InlineData("the back key", false, 2)]
    [InlineData("close", true, 1)]
    public void Closing_shows_first_what_is_lost_if_there_is_anything(string by, bool hasUnlimitedHearts, int presses)
    {
        using var app = new PopupTable();
        if (hasUnlimitedHearts) HeartManager.Instance.AddInfiniteHeartTime(30);
        var answer = app.Open("ContinuePopup");
        for (var press = 1; press <= presses; press++)
        {
            Assert.False(answer.IsCompleted);
            if (by == "close") app.Click(by);
            else if (by == "the back key") app.Key("Escape");
            else app.Tap(new Vector2(0, -700));
            app.Rest();
        }
        Assert.Null(app.Await(answer));
    }

    [Fact]
    public void A_won_level_pays_10_coins_and_a_hard_one_20()
    {
        using var app = new PopupTable();
        var hard = Enumerable.Range(0, 100).First(level => ThemeHelper.GetTheme(level).themeType == ThemeType.Hard);
        foreach (var (level, bonus) in new[] { (0, 10), (hard, 20) })
        {
            var before = Wallet.GetItemCount(Item.Coin);
            app.Open("ClearPopup", level);
            Assert.Equal(bonus, Wallet.GetItemCount(Item.Coin) - before);
            app.Click("NEXT");
        }
        Assert.Equal(hard, PlayerInfo.HighestAttemptedLevelIndex);
    }

    [Theory]
    [InlineData(false, 4)]
    [InlineData(true, 5)]
    public void A_failed_level_costs_a_heart_and_a_new_try_its_boosters(bool hasUnlimitedHearts, int heartsLeft)
    {
        using var app = new PopupTable();
        if (hasUnlimitedHearts) HeartManager.Instance.AddInfiniteHeartTime(30);
        Wallet.Gain(Item.ReadyMagnet, 1);
        Wallet.Gain(Item.ReadyExtraSlot, 1);
        var answer = app.Open("FailPopup", Failure());
        app.Click("slot");
        app.Click("magnet");
        app.Click("RETRY");

        var result = Assert.IsType<FailPopupResult>(app.Await(answer));
        Assert.Equal([BoosterIndex.ReadyBoosterMagnet, BoosterIndex.ReadyBoosterExtraSlot], result.selectedBoosters);
        Assert.Equal((0, 0), (Wallet.GetItemCount(Item.ReadyMagnet), Wallet.GetItemCount(Item.ReadyExtraSlot)));
        Assert.Equal(heartsLeft, HeartManager.Instance.GetCurrentHeartCount());
    }

    [Fact]
    public void Without_a_heart_there_is_no_new_try_before_there_are_new_ones()
    {
        using var app = new PopupTable();
        HeartManager.Instance.UseHeart(4);
        Wallet.Gain(Item.ReadyMagnet, 1);
        var answer = app.Open("FailPopup", Failure());
        app.Click("magnet");
        app.Click("RETRY");
        Assert.False(answer.IsCompleted);
        Assert.Equal(1, Wallet.GetItemCount(Item.ReadyMagnet));

        app.Click("75");
        Assert.Equal(5, app.Popup.Node.AllBelow<Image>().Count(image => image.Node.Name == "heart"));
        app.Click("RETRY");
        Assert.IsType<FailPopupResult>(app.Await(answer));
    }
}
