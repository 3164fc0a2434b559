using SDL;
using static SDL.SDL3;

namespace Fennoway.Engine.Desktop;

/// <summary>Where the window was and how large, from one start to the next.</summary>
sealed unsafe class WindowPlace
{
    /// <summary>Without a corner the desktop chooses one. What fills the screen goes back to this place.</summary>
    readonly record struct Place(int? X, int? Y, int Width, int Height, bool IsMaximised = false, bool IsFullScreen = false)
    {
        const string Maximised = "maximised", FullScreen = "full-screen";

        /// <summary>"381 51 540 960", and perhaps "maximised" or "full-screen". Without a corner the first two are empty.</summary>
        public static Place? Read(string text)
        {
            var words = text.Split(' ');
            var numbers = words.Take(4).Select(w => int.TryParse(w, out var n) ? n : (int?)null).ToArray();
            return numbers is [var x, var y, > 0 and { } width, > 0 and { } height]
                ? new(x, y, width, height, words.Contains(Maximised), words.Contains(FullScreen)) : null;
        }

        public override string ToString() =>
            $"{X} {Y} {Width} {Height}{(IsMaximised ? $" {Maximised}" : "")}{(IsFullScreen ? $" {FullScreen}" : "")}";
    }

    readonly string file;
    readonly bool isGiven;
    Place place;

    public WindowPlace(string folder, (int Width, int Height)? given)
    {
        file = Path.Combine(folder, "window");
        isGiven = given != null;
        place = given is var (width, height) ? Scaled(width, height) : Read() is { } last ? Fitted(last) : Usual();
    }

    public int Width => place.Width;
    public int Height => place.Height;
    public bool FillsScreen => place.IsMaximised || place.IsFullScreen;

    public void Restore(SDL_Window* window)
    {
        SDL_SetWindowMinimumSize(window, 240, 400);
        if (place is { X: { } x, Y: { } y }) SDL_SetWindowPosition(window, x, y);
        if (place.IsMaximised) SDL_MaximizeWindow(window);
        if (place.IsFullScreen) SDL_SetWindowFullscreen(window, true);
    }

    /// <summary>In each frame, as a window that fills the screen no longer tells where it was before.</summary>
    public void Follow(SDL_Window* window)
    {
        var flags = SDL_GetWindowFlags(window);
        if ((flags & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0) return;
        place = place with
        {
            IsMaximised = (flags & SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) != 0,
            IsFullScreen = (flags & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0,
        };
        if (FillsScreen) return;
        int x, y, w, h;
        SDL_GetWindowPosition(window, &x, &y);
        SDL_GetWindowSize(window, &w, &h);
        place = new(x, y, w, h);
    }

    public void Remember(SDL_Window* window)
    {
        if (isGiven) return;
        Follow(window);
        // Wayland tells nobody where a window is.
        if (SDL_GetCurrentVideoDriver() == "wayland") place = place with { X = null, Y = null };
        try { File.WriteAllText(file, place.ToString()); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { } // what is not kept has been told
    }

    Place? Read()
    {
        try { return File.Exists(file) ? Place.Read(File.ReadAllText(file)) : null; }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return null; }
    }

    /// <summary>The screen may have gone since, or be a smaller one.</summary>
    static Place Fitted(Place last)
    {
        var area = new SDL_Rect { x = last.X ?? 0, y = last.Y ?? 0, w = last.Width, h = last.Height };
        var room = Room(SDL_GetDisplayForRect(&area));
        SDL_Rect seen;
        SDL_GetRectIntersection(&area, &room, &seen);
        if ((seen.w, seen.h) == (area.w, area.h)) return last;
        var shrink = Math.Min(1, 0.9f * Math.Min((float)room.w / area.w, (float)room.h / area.h));
        return last with { X = null, Y = null, Width = (int)(area.w * shrink), Height = (int)(area.h * shrink) };
    }

    /// <summary>The shape of a phone, as high as the screen has room for.</summary>
    static Place Usual()
    {
        var height = Math.Min(Scaled(540, 960).Height, Room(SDL_GetPrimaryDisplay()).h * 9 / 10);
        return new(null, null, height * 9 / 16, height);
    }

    /// <summary>X11 counts in pixels also where the desktop shows everything at 200 %.</summary>
    static Place Scaled(int width, int height)
    {
        var scale = SDL_GetDisplayContentScale(SDL_GetPrimaryDisplay()) is > 0 and var known ? known : 1;
        return new(null, null, (int)(width * scale), (int)(height * scale));
    }

    /// <summary>Beside the desktop's bars.</summary>
    static SDL_Rect Room(SDL_DisplayID display)
    {
        SDL_Rect room;
        return SDL_GetDisplayUsableBounds(display, &room) ? room : new() { w = 1920, h = 1080 };
    }
}
