namespace Fennoway.Game;

// The race's chests so large that they can be opened.
public static partial class Kit
{
    /// <summary>Parts: "chest-back" is the open lid, "chest-front" stands before what comes out, "chest-lid" closes it.</summary>
    public static Picture ChestPart(string part, int rank) => Picture.Art(part, ChestTone(rank).Values());
}
