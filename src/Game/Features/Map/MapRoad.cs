namespace Fennoway.Game;

/// <summary>The road that leads from level to level. It swings from side to side, a full swing in two rows.</summary>
static class MapRoad
{
    /// <summary>Between two levels.</summary>
    public const float Row = 250;
    public const float HalfWidth = 88;
    const float Swing = 58;

    /// <summary>How far it lies from the middle, at that height above its beginning. Levels stand where it lies farthest out.</summary>
    public static float XAt(float height) => -Swing * MathF.Sin(MathF.PI * height / Row);

    /// <summary>The first level stands on the left, the second on the right.</summary>
    public static float XOf(int levelIndex) => levelIndex % 2 == 0 ? -Swing : Swing;

    /// <summary>Where it lies so far below a level, from the level's own place.</summary>
    public static float XBelow(int levelIndex, float distance) => XOf(levelIndex) * (MathF.Cos(MathF.PI * distance / Row) - 1);
}
