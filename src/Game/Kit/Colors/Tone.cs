using System.Globalization;
using SkiaSharp;

namespace Fennoway.Game;

/// <summary>The colours of one surface: its face from top to bottom, the front wall below it, the gloss, the outline of white text on it,
/// and its own outline.</summary>
public sealed record Tone(string Top, string Bottom, string Wall, string Gloss, string Line, string Ink = "#2F3568")
{
    /// <summary>Under the mouse.</summary>
    public Tone Lighter => this with { Top = Lit(Top), Bottom = Lit(Bottom) };

    public static readonly Tone
        // To press: go on; pay or confirm; second choice or a loss; not now.
        Yellow = new("#FFE05A", "#FFB81F", "#C9770F", "#FFF8D6", "#8A4A08"),
        Green = new("#9BE564", "#43BB4E", "#23803F", "#E9FFD2", "#1A6238"),
        Sky = new("#7FD0FF", "#3397F3", "#1C62B5", "#E0F5FF", "#174A94"),
        Grey = new("#E3E7F2", "#BAC3D9", "#8D97B5", "#FFFFFF", "#68728F"),
        // Informs. The first three are also the title bars of normal, hard and very hard levels.
        Blue = new("#6F86F2", "#5268DC", "#3D4DB0", "#A9B8FF", "#2F3568"),
        Red = new("#FF8663", "#E83240", "#991A3A", "#FFDACC", "#78102F"),
        Violet = new("#9A72E8", "#6A45BC", "#432A86", "#D9C4FF", "#2B1B5C"),
        Light = new("#8DA3FF", "#6C83F0", "#4A5CC4", "#C6D1FF", "#2F3568"),
        Dark = new("#4B548F", "#383F78", "#262C5C", "#8C96CF", "#2F3568"),
        Shelf = new("#C3D0FF", "#AFC0FC", "#8CA0EA", "#E6ECFF", "#2F3568"),
        // Holds content; the player's own; what was looked for.
        Cream = new("#FFFFFF", "#FFF3DF", "#D9BE9C", "#FFFFFF", "#2F3568"),
        Own = new("#FFF3B4", "#FFE07A", "#D99F2E", "#FFFFFF", "#2F3568"),
        Sought = new("#D6FAB9", "#A4E886", "#4FA557", "#FFFFFF", "#2F3568"),
        // Medals of the first three, and the chests of the same ranks.
        Gold = new("#FFE05A", "#FFB81F", "#C9770F", "#FFF3AE", "#8A4A08"),
        Silver = new("#EEF2FC", "#B6C1DC", "#7C87AB", "#FFFFFF", "#4C5680"),
        Bronze = new("#F6B079", "#CF7A41", "#934A20", "#FFDDBE", "#662D12"),
        PurpleChest = new("#B77BF5", "#7A35C9", "#54248C", "#F1DFFF", "#3B1766"),
        BlueChest = new("#7BB6F8", "#2F6FD6", "#1D4590", "#E0F0FF", "#173264"),
        GreenChest = new("#8FDB86", "#36994F", "#1F6338", "#E6FFDC", "#164528");

    /// <summary>For a drawing that has one size only.</summary>
    public (string Name, string Value)[] Values() =>
        [("top", Top), ("bottom", Bottom), ("wall", Wall), ("gloss", Gloss), ("line", Line), ("ink", Ink)];

    /// <summary>For a drawing of any size: its corner, the height of its front wall, and of the wall inside its rim.</summary>
    public (string Name, string Value)[] Values(float width, float height, float corner = 0, float wall = 0, float rim = 0) =>
        [.. Values(), ("w", Number(width)), ("h", Number(height)), ("r", Number(corner)), ("d", Number(wall)), ("e", Number(rim))];

    static string Lit(string color)
    {
        var c = (SKColor)Color.Between(Color.Of(color), Color.White, 0.22f);
        return $"#{c.Red:X2}{c.Green:X2}{c.Blue:X2}";
    }

    static string Number(float value) => value.ToString("0.###", CultureInfo.InvariantCulture);
}
