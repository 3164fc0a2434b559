using System.Numerics;

namespace Fennoway.Game;

// What holds something.
public static partial class Kit
{
    /// <summary>A raised surface: bars, cards, rows, panels. It keeps the taps.</summary>
    public static Image Plate(float width, float height, Tone tone, float corner = 34, float wall = 8, Shadow? shadow = null) =>
        Drawn("Plate", Picture.Art("plate", tone.Values(width, height, corner, wall)), shadow, catches: true);

    /// <summary>A flat surface of one colour: rows in popups, values inside a plate.</summary>
    public static Image Field(float width, float height, Color? color = null, float corner = 26)
    {
        var field = Drawn("Field", Picture.Art("field", Tone.Cream.Values(width, height, corner)));
        field.Color = color ?? Color.Of("#E3E9FB");
        return field;
    }

    /// <summary>A sunken window with something in it.</summary>
    public static Image Well(float width, float height) =>
        Drawn("Well", Picture.Art("well", Tone.Cream.Values(width, height)));

    /// <summary>Says what was reached, or warns. Its ends hang back on both sides.</summary>
    public static Plaque Ribbon(string text, float width, Tone tone, float scale = 1.7f) =>
        Worded(Drawn("Ribbon", Picture.Art("ribbon", tone.Values(width / scale, 74)), Shade.Lift, scale),
            Bright(text, 40 * scale, tone.Line, room: width - 96 * scale).At(0, 6.5f * scale));

    /// <summary>What the tutorial says.</summary>
    public static Plaque Bubble(string text, float width, float height, float size = 34) =>
        Worded(Plate(width, height, Tone.Cream, 36, 9, Shade.Lift), Bold(text, size).At(0, 4));

    /// <summary>Light from behind, for gains only. It comes from a point and fades towards the radius.</summary>
    public static Image Rays(float radius, Color? color = null, float strength = 0.66f)
    {
        var rays = Drawn("Rays", Light.Rays);
        rays.Node.Extent = new Vector2(radius * 2);
        rays.Color = (color ?? Color.Of("#FFE88A")).Fade(strength);
        return rays;
    }

    /// <summary>Soft darkness behind what hovers over other things. It begins unseen.</summary>
    public static Image Halo(float radius)
    {
        var halo = Drawn("Halo", Light.Halo);
        (halo.Node.Extent, halo.Color) = (new Vector2(radius * 2), Color.Of("#141A42").Fade(0));
        return halo;
    }

    /// <summary>A drawing by name, as large as it was drawn times the scale.</summary>
    public static Image Art(string name, float scale = 1, Shadow? shadow = null, params ReadOnlySpan<(string Name, string Value)> values) =>
        Drawn(name, Picture.Art(name, values), shadow, scale);

    static Image Drawn(string name, Picture picture, Shadow? shadow = null, float scale = 1, bool catches = false) =>
        new Node(name) { Extent = picture.Size * scale }.Add<Image>(i => (i.Picture, i.Shadow, i.Catches) = (picture, shadow, catches));

    static Plaque Worded(Image ground, Label text) =>
        ground.Holds(text).Node.Add<Plaque>(p => (p.Ground, p.Label) = (ground, text));
}
