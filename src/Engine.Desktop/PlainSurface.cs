using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Fennoway.Engine.Desktop;

/// <summary>Drawn in memory by the processor, where there is no graphics card.</summary>
sealed unsafe class PlainSurface(SDL_Window* window) : WindowSurface(window)
{
    readonly List<SDL_Rect> parts = [];
    SDL_Surface* pixels;

    protected override SKSurface? Make(int width, int height)
    {
        SDL_DestroySurface(pixels);
        pixels = SDL_CreateSurface(width, height, SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888);
        DesktopException.ThrowUnless(pixels != null, "No memory for the window's picture");
        return SKSurface.Create(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul), pixels->pixels, pixels->pitch);
    }

    public override bool Show(SKRegion changed)
    {
        var shown = SDL_GetWindowSurface(Window);
        DesktopException.ThrowUnless(shown != null, "The window can show no more pictures");
        parts.Clear();
        using var each = changed.CreateRectIterator();
        while (each.Next(out var part))
        {
            var place = new SDL_Rect { x = part.Left, y = part.Top, w = part.Width, h = part.Height };
            SDL_BlitSurface(pixels, &place, shown, &place);
            parts.Add(place);
        }
        // All at once: the window system is waited for each time.
        fixed (SDL_Rect* first = CollectionsMarshal.AsSpan(parts)) SDL_UpdateWindowSurfaceRects(Window, first, parts.Count);
        return true;
    }

    public override void Dispose()
    {
        base.Dispose();
        SDL_DestroySurface(pixels);
    }
}
