using KestromModule.Ombrel;
using Pages;
using Popups;
using Record;
using Tessaro;

namespace Fennoway.Tests.Game;

/// <summary>What goes on from one screen to the next.</summary>
public sealed class MomentTests
{
    [Fact]
    public void The_picture_of_the_start_stays_until_the_first_page_is_there()
    {
        using var game = new PlayedGame();
        while (PageManager.CurrentPage == null)
        {
            Assert.NotNull(Scene.First<LastingPicture>());
            game.Step();
        }
        Assert.NotNull(Scene.First<LastingPicture>());
        game.Steps(30);
        Assert.Null(Scene.First<LastingPicture>());
    }

    static void WinFirstLevel(PlayedGame game)
    {
        for (var phase = 0; phase < LevelLoader.PhasePerLevel; phase++)
        {
            game.Until(() => game.Page == "PlayPage" && game.Popup is "" or "TutorialPopup" && !game.IsLocked);
            game.FollowTutorial();
            game.Rules.ClearGame();
        }
    }

    [Fact]
    public void One_long_frame_over_a_won_board_keeps_nobody_from_going_on()
    {
        using var game = new PlayedGame();
        WinFirstLevel(game);
        game.Steps(45);
        game.Step(2);
        game.Expect("PlayPage", "ClearPopup");
        game.Click("NEXT");
        game.ArriveHome();
    }

    [Theory]
    [InlineData(2)]
    [InlineData(5)]
    [InlineData(10)]
    public void It_stays_dark_from_one_popup_to_the_one_that_a_level_begins_with(int level)
    {
        using var folder = new TestFolder();
        using (new TestApp(folder.Path)) PlayerInfo.HighestClearedLevelIndex = level - 2;
        using var game = new PlayedGame(folder.Path);
        game.ArriveHome();
        game.Begin(level);
        var curtain = PopupCurtainManager.Instance.Node.Below<Button>(withInactive: true)!.Node;
        game.Until(() =>
        {
            Assert.True(curtain.Active || PopupManager.CurrentPopup != null);
            return game.Page == "PlayPage" && PopupManager.CurrentPopup != null;
        });
    }

    [Fact]
    public void The_confetti_over_a_won_board_falls_on_until_the_map_is_there()
    {
        using var game = new PlayedGame();
        WinFirstLevel(game);
        game.Until(() => PopupManager.CurrentPopup is ClearPopup);
        var confetti = ((ClearPopup)PopupManager.CurrentPopup!).Node.AllBelow<Particles>().Single(particles => particles.Node.Name == "Confetti");
        Assert.InRange(confetti.Count, 60, 200);

        game.Expect("PlayPage", "ClearPopup");
        game.Click("NEXT");
        game.Until(() => PageManager.CurrentPage is MainPage);
        Assert.Same(Scene.First<LastingPicture>()!.Node, confetti.Node.Parent);
        game.Steps(30);
        Assert.Null(Scene.First<LastingPicture>());
    }
}
