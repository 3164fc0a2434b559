using SDL;

namespace Fennoway.Engine.Desktop;

/// <summary>Why the desktop cannot show the game: one line for the player.</summary>
public sealed class DesktopException(string message) : Exception(message)
{
    internal static void ThrowUnless(bool worked, string what)
    {
        if (!worked) throw new DesktopException($"{what}: {SDL3.SDL_GetError()}");
    }
}
