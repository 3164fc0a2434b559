using System.Numerics;
using KestromModule.Core;
using KestromModule.Ombrel;
using Record;
using SkiaSharp;
using Tessaro;

namespace Pages;

/// Makes the play page ready while the main page stands still. Without it the first way into a level begins with a long frame:
/// the ground is painted in it, and code runs there for the first time.
static class PlayPageAhead
{
    /// Milliseconds from one portion to the next.
    const int Rest = 300;

    public static async Task PrepareAsync(PlayPage page)
    {
        // Without a window nobody would notice.
        if (Renderer.Canvas == null) return;
        var index = PlayerInfo.HighestClearedLevelIndex + 1;
        var theme = ThemeHelper.GetTheme(index);
        var (level, few) = (new Level(), new Level());
        List<ColorIndex> colors = [];
        var gardener = new Gardener(_ => true, new Random(index));
        Vector2[] places = [.. Enumerable.Range(0, 12).Select(i => new Vector2(i % 4, i / 4) * 200)];
        using var nowhere = new SKNoDrawCanvas(1, 1);
        // Each takes less than half a frame, most of it for code that runs for the first time.
        Action[] portions =
        [
            () => page.PaintGroundAhead(theme),
            () => Renderer.PaintAhead(page.Node).Forget(),
            () => Renderer.PaintAhead(KartsOfAllColors()).Forget(),
            () => level = LevelLoader.GetLevel(LevelLoader.GetLevelIndex(index)),
            () => few = FirstRowOf(level),
            () => colors = [.. Constants.UsableColors.SelectMany(color => Enumerable.Repeat(color, 3))],
            () => MathUtility.Shuffle(colors).ToArray(),
            () => new ClearableColorCalculator().GenerateColorQueue(9, [ColorIndex.Red, ColorIndex.Blue]),
            () => new RandomColorDistributor().DistributeColors(few, TilesOf(few)),
            () => new ClearableColorDistributor().DistributeColors(few, TilesOf(few)),
            () => gardener.PlantGroups(places),
            () => gardener.PlantFlowers(places),
            () => gardener.Paint(nowhere, theme.themeType),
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

    static Level FirstRowOf(Level level)
    {
        var few = level.Clone();
        foreach (var tile in few.tiles.Skip(Constants.Width)) tile.entityModels = [];
        return few;
    }

    static Tile[] TilesOf(Level level) => [.. level.tiles.Select(tile => new Tile(tile))];

    static bool IsBusy => PageManager.IsChanging || PopupManager.IsChanging || Controls.AnyIsHeld || ScreenLock.IsLock || ScreenMultiLock.IsLock;
}
