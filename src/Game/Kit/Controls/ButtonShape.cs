using System.Numerics;

namespace Fennoway.Game;

/// <summary>How a kind of button is drawn, standing and pressed: the drawing, its corner, the height of its front wall and of the wall inside
/// its rim; how far above its middle the middle of the face is, and how far that sinks.</summary>
public sealed record ButtonShape(string Art, Vector2 Size, float Corner, float Wall, float Rim, Shadow Shadow, float Lift, float Sink)
{
    const float PressedWall = 2, PressedRim = 3;

    public static ButtonShape Plain(float width, float height)
    {
        var wall = height > 80 ? 9 : 7;
        return new("button", new(width, height), MathF.Min(height * 0.32f, 30), wall, 0, Shade.Near, wall / 2f, wall - 1);
    }

    public static ButtonShape Tool(float size) =>
        new("button", new(size, size + 4), (size + 4) * 0.32f, 7, 0, Shade.Near, 3.5f * size / 68, 6);

    /// <summary>With a cream rim.</summary>
    public static ButtonShape Main(float width, float height) =>
        new("main-button", new(width, height), MathF.Min(height * 0.36f, 50), 8, 9, Shade.Lift, 8, 9);

    public static readonly ButtonShape Round = new("round-button", new(124, 130), 0, 6, 5, Shade.Lift, 4, 5);

    public Picture Face(Tone tone, bool pressed) => Picture.Art(Art, pressed
        ? tone.Values(Size.X, Size.Y - Wall + PressedWall, Corner, PressedWall, MathF.Min(Rim, PressedRim))
        : tone.Values(Size.X, Size.Y, Corner, Wall, Rim));
}
