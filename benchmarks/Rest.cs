using System.Diagnostics;
using System.Globalization;
using Fennoway.Engine.Desktop;
using Fennoway.Game;
using KestromModule.Core;
using KestromModule.Ombrel;
using Pages;
using Record;

namespace Fennoway.Benchmarks;

/// The home page while nobody touches it, in a program of its own: nothing else may take time there.
static class Rest
{
    public const string Word = "--rest";

    /// Of one core, in percent.
    public static double Share(int width, int height)
    {
        using var data = new TestFolder();
        using var game = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [Word, data.Path, $"{width}", $"{height}"]) { RedirectStandardOutput = true })!;
        var said = game.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries);
        return double.Parse(said[^1], CultureInfo.InvariantCulture);
    }

    /// What the other program does; its last line is the figure.
    public static void Go(string folder, int width, int height)
    {
        using var host = new Host(new HostOptions { DataFolder = folder });
        PlayerInfo.HighestClearedLevelIndex = 6;
        using var window = new GameWindow(host, "Fennoway", folder, (width, height));
        host.StartGame();
        var share = 0d;
        RestAsync().Forget();
        window.Run();
        Console.WriteLine(share.ToString(CultureInfo.InvariantCulture));

        async Task RestAsync()
        {
            await Frame.Until(() => PageManager.CurrentPage is MainPage && !PageManager.IsChanging);
            await Frame.DelayUnscaled(8000);
            await Walk.CloseAllAsync();
            // What runs often is compiled for speed by then.
            await Frame.DelayUnscaled(10_000);
            var (clock, before) = (Stopwatch.StartNew(), Environment.CpuUsage.TotalTime);
            await Frame.DelayUnscaled(10_000);
            share = (Environment.CpuUsage.TotalTime - before) / clock.Elapsed * 100;
            App.Quit();
        }
    }
}
