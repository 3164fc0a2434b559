using SDL;

namespace Fennoway.Engine.Desktop;

/// Why the desktop cannot show the game: one line for the player.
public sealed class DesktopException(string message) : Exception(message)
{
    internal static void ThrowUnless(bool worked, string what)
    {
        if (!worked) throw new DesktopException($"{what}: {SDL3.SDL_GetError()}");
    }
}
