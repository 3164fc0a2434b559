using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Fennoway.Engine.Desktop;

/// Drawn in memory by the processor, where there is no graphics card.
sealed unsafe class PlainSurface(SDL_Window* window) : WindowSurface(window)
{
    SDL_Surface* pixels;

    protected override SKSurface? Make(int width, int height)
    {
        SDL_DestroySurface(pixels);
        pixels = SDL_CreateSurface(width, height, SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888);
        DesktopException.ThrowUnless(pixels != null, "No memory for the window's picture");
        return SKSurface.Create(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul), pixels->pixels, pixels->pitch);
    }

    public override void Show(SKRegion changed)
    {
        if (changed.IsEmpty) return;
        var shown = SDL_GetWindowSurface(Window);
        using var parts = changed.CreateRectIterator();
        while (parts.Next(out var part))
        {
            var place = new SDL_Rect { x = part.Left, y = part.Top, w = part.Width, h = part.Height };
            SDL_BlitSurface(pixels, &place, shown, &place);
            SDL_UpdateWindowSurfaceRects(Window, &place, 1);
        }
    }

    public override void Dispose()
    {
        base.Dispose();
        SDL_DestroySurface(pixels);
    }
}
