using HeartSystem;
using KestromModule.Ombrel;
using Popups;
using Record;
using ToastMessageSystem;

namespace Fennoway.Tests.Game;

/// <summary>A player who has lost unless they pay to play on.</summary>
public sealed class FullRowTests : IDisposable
{
    readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    static void Lose(PlayedGame game)
    {
        game.LoseLevel();
        game.Expect("PlayPage", "ContinuePopup");
    }

    static int Karts(PlayedGame game)
    {
        var text = ((ContinuePopup)PopupManager.CurrentPopup!).Node.AllBelow<Label>().Single(label => label.Text.StartsWith("Take ")).Text;
        return text[5] - '0';
    }

    PlayedGame AtLevel(int level)
    {
        using (new PlayingApp(folder.Path))
        {
            PlayerInfo.HighestClearedLevelIndex = level - 2;
            Wallet.Gain(Item.Coin, 1000);
            BasePopupHandler.SetHaveEverSeen(nameof(WinstreakOpenPopup), true);
            WinstreakManager.Instance.CurrentWinStreak = 2;
        }
        var game = new PlayedGame(folder.Path);
        game.ArriveHome();
        game.Begin(level);
        return game;
    }

    [Fact]
    public void The_player_is_told_how_many_karts_find_room_beside_the_row()
    {
        using var game = AtLevel(12);
        // Only the last one has karts enough to lose so often.
        game.SkipPhases(2);
        var aside = 0;
        foreach (var karts in new[] { 3, 3, 1 })
        {
            Lose(game);
            Assert.Equal(karts, Karts(game));
            game.Click("CONTINUE");
            game.Expect("PlayPage");
            Assert.Equal(aside += karts, game.Rules.TempMemory.Count);
        }
        // Nor is a booster sold that would need more of it.
        game.Click("return");
        game.Steps(60);
        Assert.Equal("", game.Popup);
    }

    [Fact]
    public void What_one_booster_is_refused_for_does_not_lie_on_the_offer_of_another()
    {
        using var game = AtLevel(12);
        Wallet.Gain(Item.PlayReturn, 1);
        game.Expect("PlayPage");
        game.Click("return");
        Assert.NotNull(Scene.Kept.Root.Below<ToastMessageView>());
        game.Click("undo");
        game.Expect("PlayPage", nameof(BoosterItemPopup));
        Assert.Null(Scene.Kept.Root.Below<ToastMessageView>());
    }

    [Theory]
    [InlineData(nameof(ContinuePopup), 5)]
    [InlineData(nameof(ContinuePopup), 0)]
    [InlineData(nameof(ExitPopup), 5)]
    [InlineData(nameof(ExitPopup), 0)]
    public void Whose_unlimited_hearts_end_before_a_question_loses_one_if_it_says_so(string question, int hearts)
    {
        using var game = AtLevel(12);
        WinstreakManager.Instance.CurrentWinStreak = 0;
        HeartManager.Instance.UseHeart(5 - hearts);
        HeartManager.Instance.AddInfiniteHeartTime(1);
        if (question == nameof(ExitPopup)) game.AskToExit();
        else Lose(game);
        game.Step(60);
        game.Step();

        // The offer to play on tells it when it is closed.
        if (question == nameof(ContinuePopup)) Press("close");
        var isNamed = ((Component)PopupManager.CurrentPopup!).Node.AllBelow<Label>().Any(label => label.Text == "1 heart");
        if (game.Popup == question) Press(question == nameof(ExitPopup) ? "Exit" : "close");
        Assert.Equal((hearts > 0, Math.Max(0, hearts - 1)), (isNamed, HeartManager.Instance.GetCurrentHeartCount()));

        void Press(string button)
        {
            game.Click(button);
            game.Until(() => !game.IsLocked && game.Page + game.Popup != "");
        }
    }

    /// <summary>The offer comes up where the karts stand.</summary>
    [Fact]
    public void A_tap_meant_for_a_kart_buys_nothing()
    {
        using var game = AtLevel(12);
        game.LoseLevel();
        game.Until(() => PopupManager.CurrentPopup is ContinuePopup);
        var coins = Wallet.GetItemCount(Item.Coin);
        for (var i = 0; i < 5; i++)
        {
            game.Click("CONTINUE");
            game.Steps(5);
        }
        Assert.Equal(coins, Wallet.GetItemCount(Item.Coin));
    }

    [Theory]
    [InlineData("", false, 4, 0)]
    [InlineData("gives up", false, 4, 0)]
    [InlineData("CONTINUE", false, 5, 2)]
    [InlineData("FREE", false, 5, 2)]
    [InlineData("", true, 5, 0)]
    public void Closing_the_game_then_costs_what_losing_costs(string before, bool hasUnlimitedHearts, int hearts, int streak)
    {
        // The first that offers a video.
        using (var game = AtLevel(20))
        {
            AdKit.House.Film = _ => Task.FromResult(true);
            if (hasUnlimitedHearts) HeartManager.Instance.AddInfiniteHeartTime(30);
            Lose(game);
            if (before == "gives up") game.GiveUp();
            // At once, before the popup has gone.
            else if (before != "") game.Click(before);
        }
        for (var start = 0; start < 2; start++)
        {
            using var app = new PlayingApp(folder.Path);
            if (hasUnlimitedHearts) app.Step(3600);
            Assert.Equal((hearts, streak), (HeartManager.Instance.GetCurrentHeartCount(), WinstreakManager.Instance.CurrentWinStreak));
            // What they win from now on is not lost with it.
            WinstreakManager.Instance.CurrentWinStreak = ++streak;
        }
    }

    [Fact]
    public void A_new_try_begins_with_the_booster_that_was_taken_for_it()
    {
        using var game = AtLevel(12);
        Wallet.Gain(Item.ReadyExtraSlot, 1);
        Lose(game);
        game.GiveUp();
        game.Click("slot");
        game.Click("RETRY");
        game.Until(() => game.Page == "PlayPage" && game.Rules.ExtraMemorySlot, 10);
    }

    /// <summary>Nobody has looked at the hearts before.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_game_that_begins_in_a_level_loses_one_heart_with_it(bool isFirstStart)
    {
        if (!isFirstStart) using (new PlayingApp(folder.Path)) HeartManager.Instance.GetCurrentHeartCount();
        using var game = new PlayedGame(folder.Path);
        game.Expect("PlayPage", "TutorialPopup");
        game.Rules.FailGame();
        game.GiveUp();
        Assert.Equal(4, HeartManager.Instance.GetCurrentHeartCount());
    }
}
