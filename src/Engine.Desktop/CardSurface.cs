using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Fennoway.Engine.Desktop;

/// <summary>Drawn by the graphics card, through OpenGL.</summary>
sealed unsafe class CardSurface : WindowSurface
{
    const uint Rgba8 = 0x8058;
    const int RendererName = 0x1F01;

    readonly SDL_GLContextState* gl;
    readonly GRContext gpu;
    readonly delegate* unmanaged<uint> findLoss = SDL_GL_ExtensionSupported("GL_ARB_robustness"u8)
        ? (delegate* unmanaged<uint>)SDL_GL_GetProcAddress("glGetGraphicsResetStatusARB"u8) : null;
    GRBackendRenderTarget? target;
    int beats = 1;

    CardSurface(SDL_Window* window, SDL_GLContextState* gl, GRContext gpu) : base(window)
    {
        this.gl = gl;
        this.gpu = gpu;
    }

    /// <summary>Asked first, as loading OpenGL takes long.</summary>
    public static bool HasCard => new[] { "/dev/dri", "/dev/nvidiactl", "/dev/dxg" }.Any(Path.Exists);

    /// <summary>None where OpenGL is missing, too old, or only played by the processor, which is quicker without it.</summary>
    public static CardSurface? Open(SDL_Window* window)
    {
        var gl = Create(window, tellsLoss: true);
        if (gl == null) gl = Create(window, tellsLoss: false);
        if (gl == null) return null;
        if (!IsPlayed() && Connect() is { } gpu)
        {
            SDL_GL_SetSwapInterval(1);
            return new CardSurface(window, gl, gpu);
        }
        SDL_GL_DestroyContext(gl);
        return null;
    }

    /// <summary>Drivers that are not asked to tell when the card is lost may end the program then.</summary>
    static SDL_GLContextState* Create(SDL_Window* window, bool tellsLoss)
    {
        const int safe = (int)SDL_GL_CONTEXT_ROBUST_ACCESS_FLAG, told = (int)SDL_GLContextResetNotification.SDL_GL_CONTEXT_RESET_LOSE_CONTEXT;
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, tellsLoss ? safe : 0);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_RESET_NOTIFICATION, tellsLoss ? told : 0);
        return SDL_GL_CreateContext(window);
    }

    static GRContext? Connect()
    {
        // Any name gets an answer here; Skia would call the egl functions and crash.
        using var api = GRGlInterface.CreateOpenGl(name => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name));
        return api == null ? null : GRContext.CreateGl(api);
    }

    static bool IsPlayed()
    {
        var read = (delegate* unmanaged<int, nint>)SDL_GL_GetProcAddress("glGetString");
        var name = read == null ? null : Marshal.PtrToStringUTF8(read(RendererName));
        return name == null || name.Contains("llvmpipe") || name.Contains("softpipe") || name.Contains("swrast");
    }

    /// <summary>The driver lets each picture stand for that many beats. Under Wayland it is one at most, and the rate alone has to do.</summary>
    public override double FollowScreen()
    {
        var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(Window));
        if (mode == null || mode->refresh_rate <= 0) return base.FollowScreen();
        var fitting = FramePace.Beats(mode->refresh_rate);
        if (fitting != beats) SDL_GL_SetSwapInterval(beats = fitting);
        return mode->refresh_rate / beats;
    }

    protected override SKSurface? Make(int width, int height)
    {
        target?.Dispose();
        target = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
        return SKSurface.Create(gpu, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
    }

    public override bool Show(SKRegion changed)
    {
        gpu.Flush(submit: true);
        // X11 does not tell when nothing is shown.
        if (SDL_GL_SwapWindow(Window) && (findLoss == null || findLoss() == 0)) return true;
        gpu.AbandonContext();
        return false;
    }

    /// <summary>It keeps the room of sheets that have gone, for others of the same size.</summary>
    public override void Tidy() => gpu.PurgeUnlockedResources(scratchResourcesOnly: true);

    public override void Dispose()
    {
        base.Dispose();
        target?.Dispose();
        gpu.Dispose();
        SDL_GL_DestroyContext(gl);
    }
}
