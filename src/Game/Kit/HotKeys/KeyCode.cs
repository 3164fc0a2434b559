namespace KestromModule.HotKeyView;

/// <summary>The keys that a hot key can have.</summary>
public enum KeyCode
{
    None,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    Alpha0, Alpha1, Alpha2, Alpha3, Alpha4, Alpha5, Alpha6, Alpha7, Alpha8, Alpha9,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    LeftShift, LeftControl, LeftAlt, LeftBracket, RightBracket, Space, Tab, Return, Backspace, Delete,
    UpArrow, DownArrow, LeftArrow, RightArrow,
}

public static class KeyCodeMethods
{
    /// <summary>The engine's name for it.</summary>
    public static string Key(this KeyCode key) => key switch
    {
        >= KeyCode.Alpha0 and <= KeyCode.Alpha9 => $"{key - KeyCode.Alpha0}",
        KeyCode.LeftShift => "Shift",
        KeyCode.LeftControl => "Control",
        KeyCode.LeftAlt => "Alt",
        KeyCode.LeftBracket => "[",
        KeyCode.RightBracket => "]",
        KeyCode.Return => "Enter",
        KeyCode.UpArrow => "Up",
        KeyCode.DownArrow => "Down",
        KeyCode.LeftArrow => "Left",
        KeyCode.RightArrow => "Right",
        _ => $"{key}",
    };
}
