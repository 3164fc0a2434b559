namespace Tessaro;

public sealed class LevelSettings
{
    /// How many levels the player has.
    public int maxLevel { get; set; }
}
