using System.Numerics;

namespace Fennoway.Engine;

/// <summary>A finger on the screen, or the mouse with its button held, as it is in this frame.</summary>
public readonly record struct Touch(int Id, Vector2 Position, bool WentDown, bool WentUp);
