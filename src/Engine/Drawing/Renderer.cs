using System.Diagnostics;
using System.Numerics;
using SkiaSharp;

namespace Fennoway.Engine;

/// <summary>Draws the live scenes onto any canvas: the window's, or plain memory for a picture.</summary>
public static class Renderer
{
    /// <summary>Frames. So long after the player has done something none is left out, however slowly it moves.</summary>
    const int AwakeFor = 60;

    sealed class State
    {
        public SKCanvas? Canvas;
        public int AwakeTill;
        public readonly Painter Painter = new();
        public bool IsPlain;
    }

    static State My => Run.Get<State>();

    /// <summary>The window's whole surface, in pixels. Without one a frame draws nothing.</summary>
    public static SKCanvas? Canvas
    {
        get => My.Canvas;
        set
        {
            My.Canvas = value;
            DrawAll();
        }
    }

    /// <summary>For slow devices: no soft shadows, and few particles.</summary>
    public static bool IsPlain { get => My.IsPlain; set => My.IsPlain = value; }

    /// <summary>Where the last frame differs from the one before, in pixels. Without a graphics card nothing else need be shown anew.</summary>
    public static SKRegion Changed => My.Painter.Changed;

    /// <summary>The window may have lost what it showed: the next frame draws all of it.</summary>
    public static void DrawAll() => My.Painter.Forget();

    /// <summary>How many drawings and texts were turned into pixels so far. Stands still while nothing changes.</summary>
    public static int Rasterised => Run.Get<Sprites>().Made;

    /// <summary>Draws the picture and what lies around it into so many pixels.</summary>
    public static void Draw(SKCanvas canvas, int width, int height)
    {
        Screen.Resize(width, height);
        My.Painter.Forget();
        My.Painter.Paint(canvas, atRest: false);
    }

    /// <summary>The screen as it stands now, as a PNG file. Needs no window; the same scene gives the same bytes.</summary>
    public static byte[] Screenshot(int width = 720, int height = 1560)
    {
        var window = Screen.Window;
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        try
        {
            Fit(width, height);
            My.Painter.Paint(surface.Canvas, atRest: true);
        }
        finally
        {
            Fit(window.X, window.Y);
        }
        using var image = surface.Snapshot();
        using var png = image.Encode(SKEncodedImageFormat.Png, 90);
        return png.ToArray();
    }

    public static void Screenshot(string file, int width = 720, int height = 1560) => File.WriteAllBytes(file, Screenshot(width, height));

    static void Fit(float width, float height)
    {
        Screen.Resize(width, height);
        Layout.Now();
    }

    /// <summary>Turns into pixels what a node is going to show, in the time that frames leave; else its first frame would take long. Completes when
    /// all is there, or after a tenth of a second: nobody waits longer for it. Meanwhile the node may be switched off or scaled down to nothing: it
    /// is painted for its full size.</summary>
    public static async Task PaintAhead(Node node)
    {
        if (Canvas == null) return;
        // By then everything has its place.
        await Frame.End();
        if (node.OrNull() == null) return;
        var scale = node.LocalScale;
        node.LocalScale = Vector3.One;
        var painting = Run.Get<Sprites>().PaintLater(sprites => Prepare(node, sprites));
        node.LocalScale = scale;
        await Task.WhenAny(painting, Frame.DelayUnscaled(100));
    }

    static void Prepare(Node node, Sprites sprites)
    {
        FrameLoop.Guard(() => node.Get<Graphic>()?.PrepareAhead(sprites));
        foreach (var part in node.Children)
            if (part.Active) Prepare(part, sprites);
    }

    /// <summary>Gives back the memory of sheets and fonts, which the garbage collector cannot see.</summary>
    internal static void Close()
    {
        Run.Get<Sprites>().Dispose();
        Run.Get<Faces>().Dispose();
    }

    /// <summary>The drawing step of a frame.</summary>
    internal static void DrawFrame()
    {
        if (My.Canvas is not { } canvas) return;
        var began = Stopwatch.GetTimestamp();
        if (InputQueue.HasCome) My.AwakeTill = Frame.Number + AwakeFor;
        if (Frame.Number < My.AwakeTill || !My.Painter.Rests()) My.Painter.Paint(canvas, atRest: false);
        Run.Get<Sprites>().EndFrame(began);
    }
}
