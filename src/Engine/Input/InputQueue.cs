using System.Numerics;

namespace Fennoway.Engine;

/// <summary>Where the window puts what fingers, mouse and keys do; the next frame takes it, in this order.
/// Places are pixels of the window, y down. Pointer 0 is the mouse with its left button, fingers count from 1.
/// Key names are those of Controls; the mouse's other buttons are keys too: "MouseRight", "MouseMiddle".</summary>
public static class InputQueue
{
    internal sealed class State { public List<InputEvent> Coming = [], Taken = []; }

    static List<InputEvent> Coming => Run.Get<State>().Coming;

    public static void PointerDown(int id, Vector2 pixels) => Coming.Add(new(InputKind.PointerDown, id, pixels));
    public static void PointerUp(int id, Vector2 pixels) => Coming.Add(new(InputKind.PointerUp, id, pixels));
    /// <summary>The system took the finger away, or the window lost the mouse: no click follows.</summary>
    public static void PointerLost(int id) => Coming.Add(new(InputKind.PointerLost, id));

    /// <summary>Also tells where the mouse is while no button is held.</summary>
    public static void PointerMove(int id, Vector2 pixels)
    {
        var move = new InputEvent(InputKind.PointerMove, id, pixels);
        // Only the last place of a frame counts.
        if (Coming is [.., { Kind: InputKind.PointerMove } last] && last.Pointer == id) Coming[^1] = move;
        else Coming.Add(move);
    }

    /// <summary>Notches; away from the player is positive.</summary>
    public static void Wheel(Vector2 pixels, Vector2 notches) => Coming.Add(new(InputKind.Wheel, 0, pixels, notches));

    /// <summary>Also for a key that repeats while it is held.</summary>
    public static void KeyDown(string key) => Coming.Add(new(InputKind.KeyDown, Text: key));
    public static void KeyUp(string key) => Coming.Add(new(InputKind.KeyUp, Text: key));
    /// <summary>A finished piece of text, as the keyboard or the input method gives it.</summary>
    public static void Typed(string text) => Coming.Add(new(InputKind.Typed, Text: text));
    /// <summary>Text that the input method has not finished yet; empty when it has.</summary>
    public static void Composing(string text) => Coming.Add(new(InputKind.Composing, Text: text));

    /// <summary>The phone's back button or the mouse's: the same as Escape.</summary>
    public static void Back()
    {
        KeyDown("Escape");
        KeyUp("Escape");
    }

    /// <summary>The player has done something for this frame.</summary>
    internal static bool HasCome => Run.Get<State>().Taken.Count > 0;

    /// <summary>What came since the last frame. What comes from now on belongs to the next.</summary>
    internal static List<InputEvent> Take()
    {
        var my = Run.Get<State>();
        (my.Coming, my.Taken) = (my.Taken, my.Coming);
        my.Coming.Clear();
        return my.Taken;
    }
}
