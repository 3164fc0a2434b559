namespace Tessaro;

/// <summary>The level editor turns spawners and sinkers with the keys 1 to 4.</summary>
static class DirectionKeys
{
    static readonly string[] Keys = ["1", "2", "3", "4"];

    /// <summary>The direction whose key went down in this frame, or -1.</summary>
    public static int Pressed => Array.FindIndex(Keys, Controls.WentDown);
}
