using System.Numerics;
using Fennoway.Game;
using KestromPlatform.Diagnostics;
using SkiaSharp;
using Tessaro;

namespace Fennoway.Benchmarks;

/// <summary>The board with 60 karts, three of them driving all the time, their smoke behind them.</summary>
static class Boards
{
    const int Karts = 60, Driving = 3;

    public static double ProcessorTime()
    {
        using var nowhere = new SKNoDrawCanvas(540, 960);
        return FrameTime(nowhere, 540, 960);
    }

    /// <summary>In plain memory, by one core: what a computer without a graphics card shows at the least.</summary>
    public static double FramesASecond(int width, int height)
    {
        using var memory = SKSurface.Create(new SKImageInfo(width, height));
        return 1000 / FrameTime(memory.Canvas, width, height);
    }

    /// <summary>Every piece made anew, as the next phase does.</summary>
    public static double Start()
    {
        using var host = new TestHost();
        var (view, level) = Open(host);
        return Timing.Milliseconds(() => host.Step(), () => Begin(view, level));
    }

    static double FrameTime(SKCanvas canvas, int width, int height)
    {
        using var host = new TestHost();
        var (view, level) = Open(host);
        Screen.Resize(width, height);
        Renderer.Canvas = canvas;
        Begin(view, level);
        for (var i = 0; i < Driving; i++) Drive(view.GetTileView(i * 2, 0).EntityViews[Layer.Piece], i);
        var time = Timing.Milliseconds(() => host.Step());
        return view.Node.IsLive ? time : throw new InvalidOperationException("The board went away while it was measured");
    }

    static (View, Level) Open(TestHost host)
    {
        host.Host.StartGame(firstScene: null);
        Debugger.SetCurrentLogLevel(LogLevel.Warning);
        var board = View.Build();
        host.Root.Holds(board);
        var level = new Level();
        for (var i = 0; i < Karts; i++)
            level.tiles[i].entityModels.Add(ModelTemplates.NormalEntityModel(Constants.UsableColors[i % Constants.UsableColors.Count]));
        return (board.Get<View>()!, level);
    }

    static void Begin(View view, Level level)
    {
        var game = new Controller();
        game.Listeners.Add(view);
        game.StartGame(level, isReplay: false);
    }

    static void Drive(EntityView kart, int number)
    {
        var home = kart.Node.Position;
        var far = home + new Vector3(0, 600 + number * 40, 0);
        kart.PlayMoveEffect();
        kart.Node.MoveAlong([far, far + new Vector3(80, 0, 0), home + new Vector3(80, 0, 0), home], 3, Ease.Linear).Loop();
        kart.Node.TurnBy(new Vector3(0, 0, 360), 3, Ease.Linear).Loop();
    }
}
