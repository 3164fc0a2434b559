using Fennoway.Engine.Desktop;
using Fennoway.Game;
using KestromModule.Core;
using KestromModule.Ombrel;
using Pages;
using Record;
using SkiaSharp;
using Tessaro;

namespace Fennoway.Benchmarks;

/// <summary>A player wins one level after the other, with the services beside them as they are in the game.</summary>
static class Evening
{
    public const string Word = "--evening";
    const int Levels = 25;

    /// <summary>What it holds in the end, in MB.</summary>
    public static double Memory() => Apart.Measure(Word);

    /// <summary>What the other program does.</summary>
    public static double Play()
    {
        SystemMemory.KeepSmall();
        using var folder = new TestFolder();
        using var services = new RunningServices();
        using var memory = SKSurface.Create(new SKImageInfo(540, 960));
        using var host = new TestHost(folder.Path, services);
        Screen.Resize(540, 960);
        Renderer.Canvas = memory.Canvas;
        PlayerInfo.HighestClearedLevelIndex = 6;
        host.Host.StartGame();
        for (var level = 0; level < Levels; level++)
        {
            PlayLevel(host);
            // As the window does each minute.
            SystemMemory.CollectDrawings();
        }
        return Environment.WorkingSet / 1e6;
    }

    static void PlayLevel(TestHost host)
    {
        Reach(host, "MainPage", closes: true);
        host.Tap(((Component)PageManager.CurrentPage!).Node.Below<PlayButtonHandler>()!.ButtonRoot);
        Reach(host, "MainPage", "ReadyPopup");
        Press(host, "PLAY");
        for (var phase = 0; phase < LevelLoader.PhasePerLevel; phase++)
        {
            host.Until(() => Page == "PlayPage" && !IsLocked);
            host.Steps(120);
            ((PlayPage)PageManager.CurrentPage!).Controller!.ClearGame();
        }
        Reach(host, "PlayPage", "ClearPopup");
        Press(host, "NEXT");
    }

    static string Page => PageManager.IsChanging ? "" : PageManager.CurrentPage?.GetName() ?? "";
    static string Popup => PopupManager.IsChanging ? "" : PopupManager.CurrentPopup?.GetName() ?? "";
    static bool IsLocked => ScreenLock.IsLock || ScreenMultiLock.IsLock;

    /// <summary>Past whatever else the game asks by itself.</summary>
    static void Reach(TestHost host, string page, string popup = "", bool closes = false)
    {
        for (var calm = 0; calm < 30; calm++)
        {
            host.Step();
            if (closes && Page == page && Popup != popup && !IsLocked) host.Key("Escape");
            if (Page != page || Popup != popup || IsLocked) calm = 0;
        }
    }

    static void Press(TestHost host, string text) =>
        host.Tap(((Component)PopupManager.CurrentPopup!).Node.AllBelow<PushButton>().First(b => b.Text == text).Node);
}
