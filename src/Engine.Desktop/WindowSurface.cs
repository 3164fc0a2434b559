using System.Numerics;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Fennoway.Engine.Desktop;

/// <summary>What is drawn into the window.</summary>
abstract unsafe class WindowSurface(SDL_Window* window) : IDisposable
{
    int width, height;

    public SDL_Window* Window => window;
    protected SKSurface? Surface { get; private set; }

    /// <summary>None where it would be too large.</summary>
    protected abstract SKSurface? Make(int width, int height);
    /// <summary>False where it has lost all that it held, and another is needed.</summary>
    public abstract bool Show(SKRegion changed);
    /// <summary>Answers with the frames a second that suit its beat.</summary>
    public virtual double FollowScreen() => Frame.Rate;
    /// <summary>Gives back memory that nothing needs.</summary>
    public virtual void Tidy() { }

    /// <summary>Follows the window's size.</summary>
    public void Fit()
    {
        int w, h;
        DesktopException.ThrowUnless(SDL_GetWindowSizeInPixels(window, &w, &h), "The window has no size");
        if (Surface != null && (w, h) == (width, height)) return;
        (width, height) = (w, h);
        Surface?.Dispose();
        Surface = Make(w, h) ?? throw new DesktopException($"The window cannot be drawn at {w} × {h}");
        Renderer.Canvas = Surface.Canvas;
        Screen.Resize(w, h);
    }

    /// <summary>One picture, its middle on that pixel; without one only the colour.</summary>
    public bool ShowAlone(SKBitmap? picture, Vector2 middle, float scale, SKColor around)
    {
        Surface!.Canvas.Clear(around);
        if (picture != null)
        {
            var size = new SKSize(picture.Width * scale, picture.Height * scale);
            Surface.Canvas.DrawBitmap(picture, SKRect.Create(new SKPoint(middle.X - size.Width / 2, middle.Y - size.Height / 2), size),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
        using var all = new SKRegion(SKRectI.Create(width, height));
        return Show(all);
    }

    public void Save(string file)
    {
        using var picture = Surface!.Snapshot();
        using var png = picture.Encode(SKEncodedImageFormat.Png, 100);
        using var stream = File.Create(file);
        png.SaveTo(stream);
    }

    public virtual void Dispose() => Surface?.Dispose();
}
