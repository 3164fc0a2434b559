using System.Numerics;

namespace Fennoway.Engine;

enum InputKind { PointerDown, PointerMove, PointerUp, PointerLost, Wheel, KeyDown, KeyUp, Typed, Composing }

/// <summary>One thing that the window told. Pixels are the window's, y down.</summary>
readonly record struct InputEvent(InputKind Kind, int Pointer = 0, Vector2 Pixels = default, Vector2 Turn = default, string Text = "")
{
    public bool IsOfPointer => Kind <= InputKind.Wheel;
    /// <summary>Not the keys that only change what others do.</summary>
    public bool IsOfText => Kind is InputKind.Typed or InputKind.Composing
        || Kind == InputKind.KeyDown && Text is not ("Shift" or "Control" or "Alt" or "Command" or "MouseRight" or "MouseMiddle");
}
