namespace Fennoway.Engine;

/// A rectangle by a corner and its size.
public readonly record struct Rect(float X, float Y, float Width, float Height);
