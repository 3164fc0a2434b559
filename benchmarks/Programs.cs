using System.Diagnostics;
using Fennoway.Engine.Desktop;
using Fennoway.Game;

namespace Fennoway.Benchmarks;

/// <summary>The program as it is published, and its window.</summary>
static class Programs
{
    static readonly string Folder = Directory.GetDirectories("src/Fennoway/bin/Release/net10.0", "linux-*").Select(d => Path.Combine(d, "publish")).First(Directory.Exists);

    public static double FirstPicture() => Start("The window is open");
    public static double FirstFrame() => Start("The game is shown");
    public static double FirstPage() => Start("The first page can be played");

    /// <summary>The quickest of five, in seconds: what else the machine does makes all slower.</summary>
    static double Start(string until) => Enumerable.Range(0, 5).Min(_ => Play(until, _ => { }));

    /// <summary>What it holds three seconds after its first picture, in MB.</summary>
    public static double Memory()
    {
        var bytes = 0L;
        Play("The game is shown", game =>
        {
            game.WaitForExit(3000);
            game.Refresh();
            bytes = game.WorkingSet64;
        });
        return bytes / 1e6;
    }

    public static double FolderSize() => new DirectoryInfo(Folder).EnumerateFiles("*", SearchOption.AllDirectories)
        .Where(f => f.Directory!.Name != "fonts").Sum(f => f.Length) / 1e6;

    /// <summary>As many as it can show, all of the window drawn anew in each, with no limit to its rate.</summary>
    public static double FramesASecond()
    {
        const int seconds = 5;
        using var data = new TestFolder();
        using var host = new Host(new HostOptions { DataFolder = data.Path });
        TestHost.Introduce();
        using var window = new GameWindow(host, "Fennoway", data.Path, (540, 960));
        host.StartGame();
        var frames = 0;
        CountAsync().Forget();
        window.Run();
        return frames / (double)seconds;

        async Task CountAsync()
        {
            await Frame.DelayUnscaled(3000);
            // The game chose one for itself while it started.
            Frame.Rate = 100_000;
            for (var began = Frame.UnscaledTime; Frame.UnscaledTime - began < seconds; frames++)
            {
                Renderer.DrawAll();
                await Frame.Next();
            }
            App.Quit();
        }
    }

    static double Play(string until, Action<Process> look)
    {
        using var data = new TestFolder();
        var clock = Stopwatch.StartNew();
        using var game = Process.Start(new ProcessStartInfo(Path.Combine(Folder, "fennoway"), ["--data", data.Path, "--window", "540x960"]) { RedirectStandardOutput = true })!;
        while (game.StandardOutput.ReadLine()?.Contains(until) == false) { }
        var seconds = clock.Elapsed.TotalSeconds;
        look(game);
        game.Kill();
        game.WaitForExit();
        return seconds;
    }
}
