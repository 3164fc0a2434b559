using System.Runtime.InteropServices;

namespace Fennoway.Engine.Desktop;

/// What a window needs of the system, beyond what is shipped with the game.
static class SystemLibraries
{
    static readonly (string File, string Package)[] Needed = [("libX11.so.6", "libx11-6"), ("libXext.so.6", "libxext6")];

    /// Turns "no window" into what the player can do about it.
    public static DesktopException Explain(string error)
    {
        if (!HasWayland && !IsSet("DISPLAY"))
            return new("There is no display. Start the game in a graphical session, or under a virtual screen: xvfb-run -a ./play");
        var missing = Needed.Where(n => !NativeLibrary.TryLoad(n.File, out _)).ToList();
        return missing.Count == 0
            ? new($"The window cannot be opened: {error}")
            : new($"{missing[0].File} is missing. Install it with: sudo apt-get install {string.Join(' ', missing.Select(m => m.Package))}");
    }

    public static bool HasWayland => IsSet("WAYLAND_DISPLAY");

    /// That of the player's session, by which the system tells its look and keeps the screen awake.
    public static bool HasMessageBus => IsSet("DBUS_SESSION_BUS_ADDRESS") || File.Exists($"{Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR")}/bus");

    static bool IsSet(string variable) => Environment.GetEnvironmentVariable(variable) is { Length: > 0 };
}
