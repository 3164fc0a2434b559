namespace Fennoway.Engine;

/// What the keys, buttons and touches do in this frame. Key names are the plain ones: "A", "1", "Escape", "Left", "Space".
public static class Controls
{
    public static bool WentDown(string key) => false;
    public static bool IsHeld(string key) => false;
    public static bool WentUp(string key) => false;
    public static bool AnyWentDown => false;
}
