namespace Fennoway.Engine;

/// <summary>A rectangle by a corner and its size.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;
    public float Top => Y + Height;

    /// <summary>By its edges; y upwards.</summary>
    public static Rect Between(float left, float bottom, float right, float top) => new(left, bottom, right - left, top - bottom);
}
