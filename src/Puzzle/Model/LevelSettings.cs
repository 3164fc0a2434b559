namespace Tessaro;

public sealed class LevelSettings
{
    /// <summary>How many levels the player has.</summary>
    public int maxLevel { get; set; }
}
