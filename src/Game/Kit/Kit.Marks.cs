namespace Fennoway.Game;

// Small marks on other things.
public static partial class Kit
{
    public const string Pink = "#F2467F", Green = "#46C266", Red = "#E83240";

    /// <summary>How many the player owns, or how many are lost.</summary>
    public static Plaque Count(string text, float scale = 1, string color = Pink) =>
        Worded(Disc(scale * 0.84f, color), Bright(text, 24 * scale, color, room: 30 * scale)).Named("Count");

    /// <summary>"check": chosen or reached. "plus": none left, press to buy. "close" in red: failed or not possible.</summary>
    public static Image Mark(string icon, float scale = 1, string color = Green) =>
        Disc(scale, color).Holds(Sign(icon, scale * (icon == "check" ? 1 : 0.8f)));

    static Image Disc(float scale, string face, string rim = "#FFFFFF") => Art("disc", scale, null, ("face", face), ("rim", rim));

    /// <summary>A word that lies on a thing: "FREE", "NEW!", "x3".</summary>
    public static Plaque Tag(string text, Tone tone, float size = 26)
    {
        var label = Bold(text, size, Color.White);
        var width = label.Measure().X + 34;
        // In another language it may be longer.
        (label.Shrinks, label.Node.Extent) = (true, new System.Numerics.Vector2(width - 24, 0));
        var ground = Field(width + 7, size * 1.5f + 7, Ink, size);
        return Worded(ground.Holds(Field(width, size * 1.5f, Color.Of(tone.Bottom), size * 0.75f)), label);
    }

    public static Node HardBadge() => Plate(168, 48, Tone.Dark, 22, 5, Shade.Near).Named("Hard Badge").Holds(
        Art("skull", 0.94f, Shade.Near).Turned(8).At(-82, 3),
        Bright("HARD", 31, Tone.Dark.Line).At(18, 1));

    /// <summary>Days and hours left.</summary>
    public static Plaque TimeLeft(string text = "") => Worded(
        Plate(220, 62, Tone.Blue, 24, 6, Shade.Near).Holds(Art("clock", 1.1f).At(-76, 3)),
        Bold(text, 34, Color.White, room: 130).At(18, 2));

    /// <summary>Stands beside the road of the map.</summary>
    public static Plaque MapSign(string level, Tone tone, float scale = 1) => Worded(
        Art("sign", scale, Shade.High, tone.Values()),
        Bright(level, 52 * scale, tone.Line, room: 100 * scale).At(0, 16 * scale));
}
