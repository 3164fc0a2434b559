using System.Numerics;
using Fennoway.Game;
using SkiaSharp;
using Tessaro;

namespace Fennoway.Benchmarks;

/// A board as full as it gets in play: 100 karts, 60 of them with a number, a fifth of them driving.
static class Boards
{
    const int Width = 540, Height = 960;

    public static double ProcessorTime()
    {
        using var nowhere = new SKNoDrawCanvas(Width, Height);
        return FrameTime(nowhere);
    }

    /// In plain memory, by one core: what a computer without a graphics card shows at the least.
    public static double FramesASecond()
    {
        using var memory = SKSurface.Create(new SKImageInfo(Width, Height));
        return 1000 / FrameTime(memory.Canvas);
    }

    static double FrameTime(SKCanvas canvas)
    {
        using var host = new TestHost();
        var karts = Fill(host.Root);
        Screen.Resize(Width, Height);
        Renderer.Canvas = canvas;
        return Timing.Milliseconds(() =>
        {
            for (var i = 0; i < karts.Count; i += 5) karts[i].Anchored += new Vector2(MathF.Sin(Frame.Number * 0.1f + i), 0);
            host.Step();
        });
    }

    static List<Node> Fill(Node root)
    {
        var ground = new Node("Ground", root) { Size = Screen.Size };
        ground.Add<Image>(i => i.Picture = Picture.Painted(720, 1560, c => c.Clear(Color.Of("#A3DA82"))));
        var board = new Node("Board", root);
        board.Add<Canvas>(c => c.SortsByDepth = true);
        var karts = new List<Node>();
        for (var i = 0; i < 100; i++)
        {
            var kart = Kit.Kart((ColorIndex)(i % 9), i % 3 == 0 ? 1.05f : 0.93f, Shade.High).Node;
            kart.SetParent(board, keepPlace: false);
            kart.Anchored = new Vector2(i % 9 * 78 - 312, 400 - i / 9 * 78);
            if (i < 60) Kit.Bright($"{i}", 24, Tone.Blue.Line).Node.SetParent(kart, keepPlace: false);
            karts.Add(kart);
        }
        return karts;
    }
}
