namespace Tessaro;

public static class Constants
{
    public const int Width = 8;
    public const int Height = 12;
    /// <summary>The side of a cell on the screen.</summary>
    public const float CellSize = 78;
    /// <summary>Where the level editor keeps the level it edited last.</summary>
    public const string LevelIndexPrefsKey = "LAST_INDEX";

    public static IReadOnlyList<ColorIndex> UsableColors { get; } =
    [
        ColorIndex.Red, ColorIndex.Orange, ColorIndex.Yellow, ColorIndex.Green, ColorIndex.Blue,
        ColorIndex.Navy, ColorIndex.Purple, ColorIndex.Blgr, ColorIndex.Brown,
    ];
}
