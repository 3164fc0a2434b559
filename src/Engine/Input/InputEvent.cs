using System.Numerics;

namespace Fennoway.Engine;

enum InputKind { PointerDown, PointerMove, PointerUp, PointerLost, Wheel, KeyDown, KeyUp, Typed, Composing }

/// One thing that the window told. Pixels are the window's, y down.
readonly record struct InputEvent(InputKind Kind, int Pointer = 0, Vector2 Pixels = default, Vector2 Turn = default, string Text = "")
{
    public bool IsOfPointer => Kind <= InputKind.Wheel;
}
