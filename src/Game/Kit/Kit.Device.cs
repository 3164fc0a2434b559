namespace Fennoway.Game;

// What belongs to the device more than to the game.
public static partial class Kit
{
    /// <summary>The game as it lies among the apps of a phone.</summary>
    public static Image AppIcon(float scale = 1) => Field(116, 116, Ink, 32).Scaled(scale).Holds(
        Field(107, 107, Color.Of("#AADF8B"), 28), Kart(Tessaro.ColorIndex.Red, 1.16f, Shade.Near));
}
