using KestromModule.Ombrel;
using KestromModule.PexoPool;
using Popups;
using Record;
using Tessaro;

namespace Fennoway.Tests.Game;

public sealed class TutorialTests
{
    static readonly (int X, int Y)[] Shown = [(5, 1), (5, 2), (5, 3), (6, 1), (6, 2), (6, 3)];

    static void Press(PlayedGame game, int x, int y)
    {
        game.Press(game.Board.GetTileView(x, y));
        game.Until(() => !game.Board.IsAnimation);
    }

    [Fact]
    public void Only_the_kart_that_the_finger_shows_can_be_tapped_and_it_drives_off()
    {
        using var game = new PlayedGame();
        game.Until(() => game.Popup == "TutorialPopup");
        Press(game, 5, 1);
        Assert.Empty(game.Rules.Memory);

        game.Expect("PlayPage", "TutorialPopup");
        var hand = Scene.First<Finger>()!.Node.Below<Image>()!.Node;
        var rests = hand.Anchored;
        Press(game, 1, 1);
        game.Steps(3);
        Assert.NotEqual(rests, hand.Anchored);
        for (var i = 0; i < Shown.Length; i++)
        {
            Press(game, 1, 1);
            Assert.Equal(i % 3, game.Rules.Memory.Count);
            Press(game, Shown[i].X, Shown[i].Y);
        }

        game.Expect("PlayPage");
        Assert.Empty(game.Board.TileViews.SelectMany(tile => tile.Node.AllBelow<Canvas>(withInactive: true)));
        Press(game, 1, 1);
        Assert.Single(game.Rules.Memory);
    }

    [Theory]
    [InlineData(2, 6, 2)]
    [InlineData(3, 4, 1)]
    [InlineData(7, 3, 1)]
    // Only the boxes are in the light, and it speaks of the karts next to them.
    [InlineData(101, 2, 0)]
    public void Where_any_touch_ends_it_the_touched_kart_drives_off_with_it(int level, int x, int y)
    {
        using var folder = new TestFolder();
        using (new TestApp(folder.Path)) PlayerInfo.HighestClearedLevelIndex = level - 2;
        using var game = new PlayedGame(folder.Path);
        game.ArriveHome();
        game.Begin(level);
        game.Expect("PlayPage", "TutorialPopup");
        Press(game, x, y);
        game.Expect("PlayPage");
        Assert.Single(game.Rules.Memory);
        Assert.Empty(game.Board.Node.AllBelow<TutorialTouchHandler>(withInactive: true));
    }

    [Theory]
    [InlineData("TutorialPopup")]
    // It has not come yet.
    [InlineData("")]
    public void It_ends_with_its_phase(string popup)
    {
        using var folder = new TestFolder();
        using (new TestApp(folder.Path)) PlayerInfo.HighestClearedLevelIndex = 0;
        using var game = new PlayedGame(folder.Path);
        game.ArriveHome();
        game.Begin(2);
        game.Until(() => game.Page == "PlayPage" && game.Popup == popup);
        for (var phase = 0; phase < LevelLoader.PhasePerLevel; phase++)
        {
            game.Rules.ClearGame();
            game.Expect("PlayPage", phase < LevelLoader.PhasePerLevel - 1 ? "" : "ClearPopup");
        }
        Assert.Equal(1, PopupManager.GetPopupStackCount());
    }

    [Fact]
    public void The_settings_end_it()
    {
        using var game = new PlayedGame();
        game.Expect("PlayPage", "TutorialPopup");
        Press(game, 5, 1);
        game.Tap(((PageHandler)PageManager.CurrentPage!).Node.AllBelow<PushButton>().First(button => button.Node.Name == "gear"));
        game.Expect("PlayPage", "SettingPopup");
        game.Until(() => PopupManager.GetPopupStackCount() == 1);
        game.Click("close");
        game.Expect("PlayPage");
        Press(game, 1, 1);
        Assert.Equal(2, game.Rules.Memory.Count);
    }

    [Fact]
    public void The_back_key_ends_it_but_not_from_under_the_curtain()
    {
        using var game = new PlayedGame();
        game.Expect("PlayPage", "TutorialPopup");
        game.Key("Escape");
        game.Steps(60);
        Assert.Equal("TutorialPopup", game.Popup);
        Press(game, 5, 1);
        game.Key("Escape");
        game.Expect("PlayPage");
    }

    [Fact]
    public void One_that_was_left_begins_anew_when_its_popup_is_used_again()
    {
        using var game = new PlayedGame();
        Pool.RegisterPool(nameof(TutorialPopup), Resources.Build(nameof(TutorialPopup)));
        PopupManager.MemoryPolicy = new PopupPoolPolicy();
        game.Expect("PlayPage", "TutorialPopup");
        Press(game, 5, 1);
        game.Key("Escape");
        game.Expect("PlayPage");

        Scene.First<TutorialHandler>()!.TryShowTutorial(0, 0, game.Board, forceShow: true).Forget();
        game.Expect("PlayPage", "TutorialPopup");
        game.Steps(60);
        Assert.Equal("TutorialPopup", game.Popup);
    }

    [Fact]
    public void Steps_without_a_kart_are_skipped()
    {
        using var game = new PlayedGame();
        game.Expect("PlayPage", "TutorialPopup");
        foreach (var (x, y) in Shown) Press(game, x, y);
        game.Expect("PlayPage");

        var handler = Scene.First<TutorialHandler>()!;
        game.Await(handler.TryShowTutorial(0, 0, game.Board, forceShow: true));

        game.Expect("PlayPage");
        Assert.Equal(Shown.Length, game.Failures.Count());
    }

    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(0, 1, true)]
    [InlineData(1, 1, false)]
    [InlineData(60, 0, false)]
    [InlineData(100, 0, true)]
    public void Phases_with_something_new_have_one(int level, int phase, bool has)
    {
        using var game = new PlayedGame();
        game.Expect("PlayPage", "TutorialPopup");
        Assert.Equal(has, Scene.First<TutorialHandler>()!.TryGetTutorial(level, phase, game.Board, out _));
    }
}
