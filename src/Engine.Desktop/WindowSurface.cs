using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Fennoway.Engine.Desktop;

/// What is drawn into the window, by OpenGL.
sealed unsafe class WindowSurface : IDisposable
{
    const uint Rgba8 = 0x8058;

    readonly SDL_Window* window;
    readonly SDL_GLContextState* gl;
    readonly GRContext gpu;
    GRBackendRenderTarget? target;
    SKSurface? surface;
    int width, height;

    public WindowSurface(SDL_Window* window)
    {
        this.window = window;
        gl = SDL_GL_CreateContext(window);
        if (gl == null) throw SystemLibraries.Explain(SDL_GetError() ?? "");
        SDL_GL_SetSwapInterval(1);
        // Any name gets an answer here; Skia would call the egl functions and crash.
        using var api = GRGlInterface.CreateOpenGl(name => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name));
        gpu = GRContext.CreateGl(api) ?? throw new DesktopException("The system's OpenGL is too old for the game");
        Fit();
    }

    /// Follows the window's size.
    public void Fit()
    {
        int w, h;
        DesktopException.ThrowUnless(SDL_GetWindowSizeInPixels(window, &w, &h), "The window has no size");
        if (surface != null && (w, h) == (width, height)) return;
        (width, height) = (w, h);
        surface?.Dispose();
        target?.Dispose();
        target = new GRBackendRenderTarget(w, h, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
        surface = SKSurface.Create(gpu, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        Renderer.Canvas = surface.Canvas;
        Screen.Resize(w, h);
    }

    public void Show()
    {
        gpu.Flush(submit: true);
        SDL_GL_SwapWindow(window);
    }

    /// One picture in the middle.
    public void ShowAlone(SKBitmap picture, SKColor around)
    {
        surface!.Canvas.Clear(around);
        surface.Canvas.DrawBitmap(picture, (width - picture.Width) / 2f, (height - picture.Height) / 2f, SKSamplingOptions.Default);
        Show();
    }

    public void Save(string file)
    {
        using var picture = surface!.Snapshot();
        using var png = picture.Encode(SKEncodedImageFormat.Png, 100);
        using var stream = File.Create(file);
        png.SaveTo(stream);
    }

    public void Dispose()
    {
        surface?.Dispose();
        target?.Dispose();
        gpu.Dispose();
        SDL_GL_DestroyContext(gl);
    }
}
