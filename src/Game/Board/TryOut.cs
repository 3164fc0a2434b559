using Record;

namespace Tessaro;

/// Plays phase after phase without a page around the board, until there is one.
public sealed class TryOut : Component
{
    View view = null!;
    int stage;

    public static Node Build()
    {
        var root = new Node("TryOut").Fill();
        root.Add<Canvas>(canvas => canvas.Order = View.CanvasOrder - 1);
        var board = View.Build();
        root.Add<TryOut>(t => t.view = board.Get<View>()!);
        return root.Holds(board);
    }

    protected override void WhenStarted() => PlayAsync().Forget();

    async Task PlayAsync()
    {
        LevelLoader.Initialize();
        while (Node.IsAlive)
        {
            using var controller = new Controller();
            controller.Listeners.Add(view);
            controller.StartGame(LevelLoader.GetLevel(stage), isReplay: false);
            var result = await controller.WaitUntilGameEnd();
            await Frame.Until(() => !view.IsAnimation);
            await Frame.Delay(700);
            if (result != GameResult.Clear) continue;
            stage++;
            if (stage % LevelLoader.PhasePerLevel == 0) PlayerInfo.HighestClearedLevelIndex = stage / LevelLoader.PhasePerLevel - 1;
        }
    }
}
