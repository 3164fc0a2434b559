using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;

namespace Fennoway.Engine.Desktop;

/// <summary>What a window needs of the system, beyond what is shipped with the game.</summary>
static unsafe partial class SystemLibraries
{
    static readonly (string File, string Package)[] OfX = [("libX11.so.6", "libx11-6"), ("libXext.so.6", "libxext6")];

    static readonly (string File, string Package)[] OfWayland =
    [
        ("libwayland-client.so.0", "libwayland-client0"), ("libwayland-cursor.so.0", "libwayland-cursor0"),
        ("libwayland-egl.so.1", "libwayland-egl1"), ("libxkbcommon.so.0", "libxkbcommon0"), ("libEGL.so.1", "libegl1"),
    ];

    static string lastRefusal = "";

    /// <summary>Turns "no window" into what the player can do about it.</summary>
    public static DesktopException Explain(string error)
    {
        if (!HasWayland && !IsSet("DISPLAY"))
            return new("There is no display. Start the game in a graphical session, or under a virtual screen: xvfb-run -a ./play");
        var missing = (HasWayland ? OfWayland : OfX).Where(n => !NativeLibrary.TryLoad(n.File, out _)).ToList();
        if (missing.Count == 0) return new($"The window cannot be opened: {error}");
        var install = File.Exists("/usr/bin/apt-get") ? $". Install them with: sudo apt-get install {string.Join(' ', missing.Select(m => m.Package))}" : "";
        return new($"These libraries are missing: {string.Join(", ", missing.Select(m => m.File))}{install}");
    }

    public static bool HasWayland => IsSet("WAYLAND_DISPLAY");

    /// <summary>That of the player's session, by which the system tells its look and keeps the screen awake.</summary>
    public static bool HasMessageBus => IsSet("DBUS_SESSION_BUS_ADDRESS") || File.Exists($"{Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR")}/bus");

    /// <summary>The X library ends the program when the window system refuses something, as it does with OpenGL where no driver fits.
    /// Whoever plays would rather miss that one thing.</summary>
    public static void OutliveRefusals()
    {
        if (SDL3.SDL_GetCurrentVideoDriver() == "x11") XSetErrorHandler(&Tell);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Tell(nint display, Refusal* refusal)
    {
        const int most = 200;
        var reason = stackalloc byte[most];
        XGetErrorText(display, refusal->Reason, reason, most);
        var line = $"The window system refuses request {refusal->Request}.{refusal->Part}: {Marshal.PtrToStringUTF8((nint)reason)}";
        // Some come with each frame.
        if (line != lastRefusal) Log.Error(lastRefusal = line);
        return 0;
    }

    /// <summary>As the X library lays it out.</summary>
    readonly record struct Refusal(int Kind, nint Display, nuint Thing, nuint Number, byte Reason, byte Request, byte Part);

    [LibraryImport("libX11.so.6")] private static partial nint XSetErrorHandler(delegate* unmanaged[Cdecl]<nint, Refusal*, int> handler);
    [LibraryImport("libX11.so.6")] private static partial int XGetErrorText(nint display, int reason, byte* text, int length);

    static bool IsSet(string variable) => Environment.GetEnvironmentVariable(variable) is { Length: > 0 };
}
