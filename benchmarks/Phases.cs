using KestromPlatform.Diagnostics;
using Tessaro;

namespace Fennoway.Benchmarks;

static class Phases
{
    /// <summary>A kart without a colour on each of the 96 tiles, nine colours to draw from.</summary>
    public static double StartOfFullBoard()
    {
        using var host = new TestHost();
        Debugger.SetCurrentLogLevel(LogLevel.Warning);
        var level = new Level { colorCandidates = [.. Constants.UsableColors] };
        foreach (var tile in level.tiles) tile.entityModels.Add(ModelTemplates.NormalEntityModel(ColorIndex.Random));
        return Timing.Milliseconds(() => new Controller().StartGame(level, isReplay: false));
    }
}
