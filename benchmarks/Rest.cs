using System.Diagnostics;
using KestromModule.Ombrel;
using Pages;

namespace Fennoway.Benchmarks;

/// <summary>The home page while nobody touches it.</summary>
static class Rest
{
    public const string Word = "--rest";

    /// <summary>Of one core, in percent.</summary>
    public static double Share(int width, int height)
    {
        using var data = new TestFolder();
        return Apart.Measure(Word, data.Path, $"{width}", $"{height}");
    }

    public static async Task<double> MeasureAsync()
    {
        await Frame.Until(() => PageManager.CurrentPage is MainPage && !PageManager.IsChanging);
        await Frame.DelayUnscaled(8000);
        await Walk.CloseAllAsync();
        // What runs often is compiled for speed by then.
        await Frame.DelayUnscaled(10_000);
        // The least of three: what else the machine does makes all slower.
        var least = double.PositiveInfinity;
        for (var i = 0; i < 3; i++)
        {
            var (clock, before) = (Stopwatch.StartNew(), Environment.CpuUsage.TotalTime);
            // As long as the light on the play button takes to come again.
            await Frame.DelayUnscaled(8000);
            least = Math.Min(least, (Environment.CpuUsage.TotalTime - before) / clock.Elapsed * 100);
        }
        return least;
    }
}
