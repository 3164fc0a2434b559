using System.Numerics;

namespace Fennoway.Engine;

/// <summary>What the keys, buttons and touches do in this frame. Key names are the plain ones: "A", "1", "F1", "Escape", "Enter",
/// "Tab", "Space", "Backspace", "Delete", "Left", "Right", "Up", "Down", "Home", "End", "Shift", "Control", "Alt", "Command".
/// Escape is also the back button. The mouse has "MouseLeft", "MouseRight" and "MouseMiddle"; the first finger counts as "MouseLeft".</summary>
public static class Controls
{
    internal sealed class State
    {
        public readonly HashSet<string> Down = [], Held = [], Up = [];
        public readonly List<Touch> Touches = [];
        public Vector2 Wheel, Pointer;

        public void Begin()
        {
            Down.Clear();
            Up.Clear();
            Wheel = default;
            for (var i = Touches.Count - 1; i >= 0; i--)
                if (Touches[i].WentUp) Touches.RemoveAt(i);
                else Touches[i] = Touches[i] with { WentDown = false };
        }

        public void Hear(in InputEvent e)
        {
            if (e.IsOfPointer && e.Kind != InputKind.PointerLost) Pointer = Screen.ToWorld(e.Pixels);
            switch (e.Kind)
            {
                case InputKind.KeyDown: Press(e.Text); break;
                case InputKind.KeyUp: Release(e.Text); break;
                case InputKind.Wheel: Wheel += e.Turn; break;
                case InputKind.PointerDown:
                    Change(e.Pointer, up: true, moves: false); // the end of its last press was never told
                    Touches.Add(new Touch(e.Pointer, Pointer, true, false));
                    break;
                case InputKind.PointerMove: Change(e.Pointer, up: false); break;
                case InputKind.PointerUp: Change(e.Pointer, up: true); break;
                case InputKind.PointerLost: Change(e.Pointer, up: true, moves: false); break;
            }
            if (e.Pointer > 1) return;
            if (e.Kind == InputKind.PointerDown) Press("MouseLeft");
            else if (e.Kind is InputKind.PointerUp or InputKind.PointerLost) Release("MouseLeft");
        }

        void Press(string key) { if (Held.Add(key)) Down.Add(key); }
        void Release(string key) { if (Held.Remove(key)) Up.Add(key); }

        void Change(int id, bool up, bool moves = true)
        {
            var at = Touches.FindIndex(t => t.Id == id && !t.WentUp);
            if (at >= 0) Touches[at] = Touches[at] with { Position = moves ? Pointer : Touches[at].Position, WentUp = up };
        }
    }

    static State My => Run.Get<State>();

    public static bool WentDown(string key) => My.Down.Contains(key);
    public static bool IsHeld(string key) => My.Held.Contains(key);
    public static bool WentUp(string key) => My.Up.Contains(key);
    public static bool AnyIsHeld => My.Held.Count > 0;
    /// <summary>A key, a button or a finger.</summary>
    public static bool AnyWentDown => My.Down.Count > 0 || My.Touches.Exists(static t => t.WentDown);
    /// <summary>Also those that went up in this frame.</summary>
    public static IReadOnlyList<Touch> Touches => My.Touches;
    /// <summary>Where the mouse is, or the finger that moved last, in the world's units.</summary>
    public static Vector2 Pointer => My.Pointer;
    /// <summary>Notches of this frame; away from the player is positive.</summary>
    public static Vector2 Wheel => My.Wheel;
}
