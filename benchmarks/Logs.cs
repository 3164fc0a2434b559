using Fennoway.Game;
using KestromModule.CheatPadConsoleLogExtension;
using Pexmora;
using SkiaSharp;

namespace Fennoway.Benchmarks;

/// <summary>The testers' log, as full as it gets.</summary>
static class Logs
{
    public static double Search()
    {
        using var memory = SKSurface.Create(new SKImageInfo(540, 960));
        using var host = new TestHost();
        Screen.Resize(540, 960);
        Renderer.Canvas = memory.Canvas;
        host.Host.StartGame(firstScene: null);
        Profile.SetUserLv(Profile.ENABLE_CHEAT);
        ConsoleLogger.Activate();
        Fill();
        var pad = CheatPadManager.Instance;
        pad.OpenCheatPad();
        host.Step();
        pad.TryGetCheatPadObject<ConsoleLogCheatView>(out var view);
        pad.CheatPadObject!.CheatViewInfos.Single(info => info.view == view!.Node).tab.IsOn = true;
        host.Steps(5);
        if (view!.Node.Below<ConsoleLogDrawer>() == null) throw new InvalidOperationException("Nothing is shown");
        return Timing.Milliseconds(() =>
        {
            view.ShowNextInfo();
            view.ReQueryLogs();
            host.Step();
        });
    }

    /// <summary>Without telling the terminal.</summary>
    static void Fill()
    {
        var (output, errors) = (Console.Out, Console.Error);
        try
        {
            Console.SetOut(TextWriter.Null);
            Console.SetError(TextWriter.Null);
            for (var i = 0; i < 2000; i++) Log.Write(i % 10 == 0 ? LogKind.Error : LogKind.Plain, $"M|{i}|Popup number {i} was closed", new string('x', 1000));
        }
        finally
        {
            Console.SetOut(output);
            Console.SetError(errors);
        }
    }
}
