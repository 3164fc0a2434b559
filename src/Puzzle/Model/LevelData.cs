namespace Tessaro;

/// What a level file holds.
public sealed class LevelData
{
    public Level level = new();
}
