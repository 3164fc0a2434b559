using SDL;
using static SDL.SDL3;

namespace Fennoway.Engine.Desktop;

/// Where the window was and how large, from one start to the next.
sealed unsafe class WindowPlace
{
    sealed record Place(int X, int Y, int Width, int Height, bool IsMaximised)
    {
        /// "381 51 540 960", and perhaps "maximised".
        public static Place? Read(string text)
        {
            var words = text.Split(' ');
            var numbers = words.Take(4).Select(w => int.TryParse(w, out var n) ? n : -1).ToArray();
            return numbers is [var x, var y, > 0 and var width, > 0 and var height] ? new(x, y, width, height, words.Length > 4) : null;
        }

        public override string ToString() => $"{X} {Y} {Width} {Height}{(IsMaximised ? " maximised" : "")}";
    }

    readonly string file;
    readonly bool isGiven;
    readonly Place? last;

    public WindowPlace(string folder, (int Width, int Height)? given)
    {
        file = Path.Combine(folder, "window");
        isGiven = given != null;
        if (!isGiven) last = Read();
        (Width, Height) = given ?? (last != null ? (last.Width, last.Height) : Usual());
    }

    public int Width { get; }
    public int Height { get; }

    public void Restore(SDL_Window* window)
    {
        SDL_SetWindowMinimumSize(window, 240, 400);
        if (last == null) return;
        SDL_SetWindowPosition(window, last.X, last.Y);
        if (last.IsMaximised) SDL_MaximizeWindow(window);
    }

    public void Remember(SDL_Window* window)
    {
        if (isGiven) return;
        int x, y, w, h;
        SDL_GetWindowPosition(window, &x, &y);
        SDL_GetWindowSize(window, &w, &h);
        var maximised = SDL_GetWindowFlags(window).HasFlag(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED);
        // A maximised window goes back to the size it had before.
        var now = maximised && last != null ? last with { IsMaximised = true } : new Place(x, y, w, h, maximised);
        try { File.WriteAllText(file, now.ToString()); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Warning($"The window's place is not remembered: {e.Message}"); }
    }

    Place? Read()
    {
        try { return File.Exists(file) && Place.Read(File.ReadAllText(file)) is { } place && IsSeen(place) ? place : null; }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return null; }
    }

    /// A screen may have gone since.
    static bool IsSeen(Place place)
    {
        using var displays = SDL_GetDisplays();
        for (var i = 0; i < displays?.Count; i++)
        {
            SDL_Rect area;
            SDL_GetDisplayBounds(displays[i], &area);
            var (x, y) = (place.X + place.Width / 2 - area.x, place.Y - area.y);
            if (x >= 0 && x < area.w && y >= 0 && y < area.h) return true;
        }
        return false;
    }

    /// The shape of a phone, as high as the screen has room for.
    static (int, int) Usual()
    {
        SDL_Rect room;
        var height = SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &room) ? Math.Min(960, room.h * 9 / 10) : 960;
        return (height * 9 / 16, height);
    }
}
