using Record;
using Tessaro;

namespace Pages;

/// <summary>Makes the play page ready while the main page stands still. Without it the first way into a level begins with a long frame:
/// the ground is painted in it, and code runs there for the first time.</summary>
static class PlayPageAhead
{
    /// <summary>Milliseconds from one portion to the next.</summary>
    const int Rest = 300;

    public static async Task PrepareAsync(PlayPage page)
    {
        // Without a window nobody would notice.
        if (Renderer.Canvas == null) return;
        var index = PlayerInfo.HighestClearedLevelIndex + 1;
        var theme = ThemeHelper.GetTheme(index);
        Action[] portions =
        [
            () => page.PaintGroundAhead(theme),
            () => Renderer.PaintAhead(page.Node).Forget(),
            () => Renderer.PaintAhead(KartsOfAllColors()).Forget(),
            () => Begin(LevelLoader.GetLevel(LevelLoader.GetLevelIndex(index))),
        ];
        foreach (var portion in portions)
        {
            do await Frame.Delay(Rest);
            while (IsBusy);
            if (PageManager.CurrentPage is not MainPage) return;
            portion();
        }
    }

    static Node KartsOfAllColors()
    {
        var karts = new Node("Karts");
        foreach (var color in Constants.UsableColors)
        {
            KartHandler waiting = KartHandler.Build(), free = KartHandler.Build();
            waiting.SetMesh((int)color);
            free.SetMesh((int)color);
            free.SetActiveKart();
            karts.Holds(waiting, free);
        }
        return karts;
    }

    /// <summary>Without a picture: what the rules run then, they have run before.</summary>
    static void Begin(Level level)
    {
        var game = new SimulationController();
        game.StartGame(level, isReplay: false);
        if (game.ActiveTiles.FirstOrDefault() is { } tile) game.SimulationInput(tile.Index);
    }

    static bool IsBusy => PageManager.IsChanging || PopupManager.IsChanging || Controls.AnyIsHeld || ScreenLock.IsLock || ScreenMultiLock.IsLock;
}
