using System.Numerics;

namespace Fennoway.Engine;

/// A finger on the screen, or the mouse with its button held, as it is in this frame.
public readonly record struct Touch(int Id, Vector2 Position, bool WentDown, bool WentUp);
