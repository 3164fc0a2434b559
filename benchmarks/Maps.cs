using System.Numerics;
using Fennoway.Game;
using KestromModule.UI.Extensions;
using Record;
using SkiaSharp;
using Tessaro;

namespace Fennoway.Benchmarks;

/// <summary>The map flung up and down over all levels, a new one in every frame.</summary>
static class Maps
{
    const int Width = 540, Height = 960;
    const float Speed = 250;

    public static double FramesASecond()
    {
        using var memory = SKSurface.Create(new SKImageInfo(Width, Height));
        using var host = new TestHost();
        var table = Open(host, memory);
        var step = Speed;
        return 1000 / Timing.Milliseconds(() =>
        {
            var next = table.Content!.Anchored.Y + step;
            if (next < 0 || next > table.Content.Size.Y - Screen.Height) step = -step;
            table.Content.Anchored += new Vector2(0, step);
            host.Step();
        });
    }

    public static double BytesAtRest()
    {
        using var memory = SKSurface.Create(new SKImageInfo(Width, Height));
        using var host = new TestHost();
        Open(host, memory);
        return Timing.Bytes(() => host.Step());
    }

    static TableView Open(TestHost host, SKSurface memory)
    {
        host.Host.StartGame(firstScene: null);
        LevelLoader.Initialize();
        Screen.Resize(Width, Height);
        PlayerInfo.HighestClearedLevelIndex = 60;
        var map = LevelMap.Build();
        host.Root.Holds(map);
        map.LastShownIndex = 61;
        map.OnEnter().Forget();
        Renderer.Canvas = memory.Canvas;
        return map.Node.Below<TableView>()!;
    }
}
