using SDL;

namespace Fennoway.Engine.Desktop;

/// <summary>The names by which the game knows the keys.</summary>
static class Keys
{
    public static string Name(SDL_Keycode key) => key switch
    {
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => "Enter",
        SDL_Keycode.SDLK_LSHIFT or SDL_Keycode.SDLK_RSHIFT => "Shift",
        SDL_Keycode.SDLK_LCTRL or SDL_Keycode.SDLK_RCTRL => "Control",
        SDL_Keycode.SDLK_LALT or SDL_Keycode.SDLK_RALT => "Alt",
        SDL_Keycode.SDLK_LGUI or SDL_Keycode.SDLK_RGUI => "Command",
        SDL_Keycode.SDLK_AC_BACK => "Escape",
        _ => SDL3.SDL_GetKeyName(key) ?? "",
    };
}
