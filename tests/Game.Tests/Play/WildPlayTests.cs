using System.Numerics;
using KestromModule.Ombrel;
using Record;
using Tessaro;

namespace Fennoway.Tests.Game;

/// <summary>A child has the game in its hands: it presses anything at any moment, and plays a little in between.</summary>
public sealed class WildPlayTests
{
    const int MostLocked = 300;

    [Theory]
    [InlineData(8)]
    [InlineData(14)]
    public void Whatever_is_pressed_nothing_fails_and_the_screen_is_never_locked_for_good(int seed)
    {
        using var folder = new TestFolder();
        using (new TestApp(folder.Path)) PlayerInfo.HighestClearedLevelIndex = seed;
        using var game = new PlayedGame(folder.Path);
        Fennoway.Engine.App.MayQuit += () => false;
        var random = new Random(seed);
        var trail = new Queue<string>();
        for (int i = 0, locked = 0; i < 1500; i++)
        {
            trail.Enqueue($"{game.Page} {game.Popup}: {Act(game, random)}");
            if (trail.Count > 10) trail.Dequeue();
            game.Steps(random.Next(60));
            locked = game.IsLocked || PageManager.IsChanging || PopupManager.IsChanging ? locked + 1 : 0;
            Assert.True(locked < MostLocked && !game.Failures.Any(), string.Join("\n", [$"After {i} presses:", .. trail, .. game.Failures]));
        }
    }

    static string Act(PlayedGame game, Random random)
    {
        var place = new Vector2(random.Next(-360, 360), random.Next(-780, 780));
        var isOnBoard = game.Page == "PlayPage" && game.Popup == "";
        switch (random.Next(isOnBoard ? 200 : 20))
        {
            case < 2: game.Tap(place); return $"tap {place}";
            case 2: game.Drag(place, -place); return $"drag {place}";
            case 3: game.Key("Escape"); return "Escape";
            case 4: game.Step(3); return "a stall";
            case 5:
                game.Host.Pause(true);
                game.Step(random.Next(5000));
                game.Host.Pause(false);
                return "away";
            case < 20: return Press(game, random);
            default: return Drive(game);
        }
    }

    static string Press(PlayedGame game, Random random)
    {
        var root = PopupManager.CurrentPopup as Component ?? PageManager.CurrentPage as Component;
        var buttons = root?.Node.AllBelow<Button>().Where(b => b.Answers).ToList() ?? [];
        if (buttons.Count == 0) return "nothing";
        var button = buttons[random.Next(buttons.Count)];
        game.Tap(button);
        return button.Node.Name;
    }

    static string Drive(PlayedGame game)
    {
        var next = game.Rules.IsOver ? -1 : new CarefulPlayer().GetIndexToInput(game.Rules);
        if (next >= 0 && game.Board.GetTileView(game.Rules.Tiles[next]) is { } tile) game.Tap(tile);
        return $"kart {next}";
    }
}
