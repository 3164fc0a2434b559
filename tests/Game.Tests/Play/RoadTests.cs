using HeartSystem;
using Record;
using Tessaro;
using ToastMessageSystem;

namespace Fennoway.Tests.Game;

/// <summary>The road of a player, from an empty folder on. Everything happens by presses.</summary>
public sealed class RoadTests
{
    static int Hearts => HeartManager.Instance.GetCurrentHeartCount();
    static int Coins => Wallet.GetItemCount(Item.Coin);

    [Fact]
    public void Ten_levels_with_all_that_can_happen_on_the_way()
    {
        using var folder = new TestFolder();
        using (var game = new PlayedGame(folder.Path))
        {
            WinFirstLevels(game);
            TakeBoostersAlong(game);
            UndoForNothing(game);
            FailAndTryAgain(game);
        }
        using (var game = new PlayedGame(folder.Path))
        {
            game.ArriveHome();
            Assert.Equal(5, PlayerInfo.HighestClearedLevelIndex);
            for (var level = 7; level <= 8; level++) Win(game, level);
            LeaveLevel(game);
            Win(game, 9);
            ReturnForNothing(game);
            Assert.Equal(9, PlayerInfo.HighestClearedLevelIndex);
            // Nobody has switched it on.
            Assert.Empty(Haptics.Calls);
            Assert.Empty(game.Failures);
        }
    }

    static void WinFirstLevels(PlayedGame game)
    {
        Finish(game, 1);
        Assert.Equal(210, Coins);
        Win(game, 2);
        Win(game, 3);
    }

    /// <summary>Level 4 gives three of each. They count in every phase and are paid for once.</summary>
    static void TakeBoostersAlong(PlayedGame game)
    {
        game.Click("LEVEL 4");
        game.Expect("MainPage", "ReadyPopup");
        // The first tap only closes what is said of them.
        foreach (var button in new[] { "PLAY", "magnet", "slot", "PLAY" }) game.Click(button);
        for (var phase = 0; phase < 3; phase++)
        {
            game.Until(() => game.Page == "PlayPage" && LevelLoader.CurrentPhaseIndex == phase && game.Rules.ExtraMemorySlot);
            Assert.Equal((2, 2), (Wallet.GetItemCount(Item.ReadyMagnet), Wallet.GetItemCount(Item.ReadyExtraSlot)));
            game.PlayPhase();
        }
        GoHome(game, 4);
    }

    static void UndoForNothing(PlayedGame game)
    {
        Begin(game, 5);
        game.Expect("PlayPage", "BoosterItemPopup");
        game.Click("OK");
        game.Expect("PlayPage");
        game.DriveOne();
        game.Click("undo");
        game.Rest();
        Assert.Equal((0, 3), (game.Rules.Memory.Count, Wallet.GetItemCount(Item.PlayUndo)));
        Finish(game, 5);
    }

    static void FailAndTryAgain(PlayedGame game)
    {
        Begin(game, 6);
        game.Expect("PlayPage");
        for (var i = 0; i < 2; i++) game.DriveOne();
        // A double click.
        for (var i = 0; i < 2; i++) game.Click("undo");
        game.Rest();
        Assert.Equal((1, 2), (game.Rules.Memory.Count, Wallet.GetItemCount(Item.PlayUndo)));

        var (hearts, coins) = (Hearts, Coins);
        for (var phase = 1; phase <= 2; phase++)
        {
            game.LoseLevel();
            game.Expect("PlayPage", "ContinuePopup");
            game.Click("CONTINUE");
            game.Expect("PlayPage");
            // The next phase asks for no more than the first.
            Assert.Equal((hearts, coins - 100 * phase, 3), (Hearts, Coins, game.Rules.TempMemory.Count));
            // Played on, they might lose it again.
            if (phase == 1) game.Rules.ClearGame();
        }

        game.LoseLevel();
        game.GiveUp();
        Assert.Equal(hearts - 1, Hearts);
        game.Click("RETRY");
        Finish(game, 6);
    }

    static void LeaveLevel(PlayedGame game)
    {
        Begin(game, 9);
        game.AskToExit();
        var (hearts, streak) = (Hearts, WinstreakManager.Instance.CurrentWinStreak);
        game.Click("Exit");
        game.ArriveHome();
        Assert.Equal((hearts - 1, 1, 0), (Hearts, streak, WinstreakManager.Instance.CurrentWinStreak));
    }

    static void ReturnForNothing(PlayedGame game)
    {
        Begin(game, 10);
        game.Expect("PlayPage", "BoosterItemPopup");
        game.Click("OK");
        game.Expect("PlayPage");
        Assert.Equal("bgm_hard", Speaker.Played.Single(voice => voice is { Loops: true, IsPlaying: true }).Clip);
        for (var i = 0; i < 2; i++) game.DriveOne();
        game.Click("return");
        game.Rest();
        Assert.Equal((2, 3), (game.Rules.TempMemory.Count, Wallet.GetItemCount(Item.PlayReturn)));
        Finish(game, 10);
    }

    [Fact]
    public void A_shuffle_is_free_on_its_level_and_paid_for_later()
    {
        using var folder = new TestFolder();
        using (new TestApp(folder.Path)) PlayerInfo.HighestClearedLevelIndex = 13;
        using var game = new PlayedGame(folder.Path);
        game.ArriveHome();
        Wallet.Gain(Item.PlayUndo, 1);
        Wallet.Gain(Item.PlayReturn, 1);
        foreach (var (level, left) in new[] { (15, 3), (16, 2) })
        {
            Begin(game, level);
            if (level == 15)
            {
                game.Expect("PlayPage", "BoosterItemPopup");
                game.Click("OK");
            }
            game.Expect("PlayPage");
            // There is nothing yet that they could move, and they say so.
            foreach (var (booster, answer) in new[] { ("undo", "There is nothing to undo."), ("return", "There is no kart in the row.") })
            {
                game.Click(booster);
                game.Until(() => Scene.First<ToastMessageView>()?.Node.AllBelow<Label>().Any(label => label.Text == answer) == true, 5);
            }
            Assert.Equal((1, 1), (Wallet.GetItemCount(Item.PlayUndo), Wallet.GetItemCount(Item.PlayReturn)));
            var colors = Colors(game);
            game.Click("shuffle");
            game.Rest();
            Assert.NotEqual(colors, Colors(game));
            Assert.Equal(left, Wallet.GetItemCount(Item.PlayShuffle));
            Finish(game, level);
        }
    }

    static string Colors(PlayedGame game) => string.Join(' ', game.Rules.Tiles.Select(tile => tile.Piece?.Color));

    static void Begin(PlayedGame game, int level)
    {
        game.Begin(level);
        game.Until(() => game.Page == "PlayPage");
    }

    static void Win(PlayedGame game, int level)
    {
        Begin(game, level);
        Finish(game, level);
    }

    static void Finish(PlayedGame game, int level)
    {
        game.PlayLevel();
        GoHome(game, level);
    }

    static void GoHome(PlayedGame game, int level)
    {
        game.Expect("PlayPage", "ClearPopup");
        Assert.Equal(level - 1, PlayerInfo.HighestClearedLevelIndex);
        game.Click("NEXT");
        game.ArriveHome();
    }
}
