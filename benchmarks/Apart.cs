using System.Diagnostics;
using System.Globalization;
using Fennoway.Engine.Desktop;
using Fennoway.Game;
using Record;

namespace Fennoway.Benchmarks;

/// <summary>Figures that need a program of their own, where nothing else takes time or memory.</summary>
static class Apart
{
    /// <summary>Starts this program with other words; the last line that it says is the figure.</summary>
    public static double Measure(params string[] words)
    {
        using var program = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, words) { RedirectStandardOutput = true })!;
        return double.Parse(program.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries)[^1], CultureInfo.InvariantCulture);
    }

    public static void Tell(double figure) => Console.WriteLine(figure.ToString(CultureInfo.InvariantCulture));

    /// <summary>What the other program does: the game in its window, until the figure is known.</summary>
    public static void Play(string folder, string width, string height, Func<Task<double>> measure)
    {
        using var host = new Host(new HostOptions { DataFolder = folder });
        TestHost.Introduce();
        PlayerInfo.HighestClearedLevelIndex = 6;
        using var window = new GameWindow(host, "Fennoway", folder, (int.Parse(width), int.Parse(height)));
        host.StartGame();
        var figure = 0d;
        MeasureAsync().Forget();
        window.Run();
        Tell(figure);

        async Task MeasureAsync()
        {
            figure = await measure();
            App.Quit();
        }
    }
}
