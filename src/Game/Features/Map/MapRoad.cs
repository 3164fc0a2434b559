namespace Fennoway.Game;

/// The road that leads from level to level. It swings from side to side, a full swing in two rows.
static class MapRoad
{
    /// Between two levels.
    public const float Row = 250;
    public const float HalfWidth = 88;
    const float Swing = 58;

    /// How far it lies from the middle, at that height above its beginning. Levels stand where it lies farthest out.
    public static float XAt(float height) => -Swing * MathF.Sin(MathF.PI * height / Row);

    /// The first level stands on the left, the second on the right.
    public static float XOf(int levelIndex) => levelIndex % 2 == 0 ? -Swing : Swing;

    /// Where it lies so far below a level, from the level's own place.
    public static float XBelow(int levelIndex, float distance) => XOf(levelIndex) * (MathF.Cos(MathF.PI * distance / Row) - 1);
}
