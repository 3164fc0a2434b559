using System.Numerics;

namespace Fennoway.Game;

/// The pieces that pages and popups are built from. Here: what waits, fails, or lies over the whole screen.
public static partial class Kit
{
    /// A plain colour over everything, which also keeps the taps.
    public static Image Cover(Node parent, string name, Color color) =>
        new Node(name, parent).Fill().Add<Image>(image => image.Color = color);

    /// Dims what lies behind a question. A plain black would turn the lawn into mud.
    public static Image Dim(Node parent)
    {
        var night = Cover(parent, "Curtain", Color.Of("#141A42").Fade(0));
        night.Node.Add<Dimmer>();
        return night;
    }

    /// Takes away what lay over everything. Whoever looks for it finds it gone at once; its picture fades.
    public static async Task FadeAwayAsync(this Component overlay)
    {
        var picture = overlay.Node;
        overlay.DestroyNow();
        var all = picture.GetOrAdd<Group>();
        all.Catches = false;
        await all.FadeTo(0, 0.25f).Unscaled();
        picture.DestroyNow();
    }

    /// Behind a gain that fills the screen: only what is won is seen, in blue light.
    public static Image Night() => Drawn("Night", Light.Night);

    /// A ring of dots that turns: in place of the button that was pressed, in an empty list, over the dimmed page.
    public static Image Waiting(float scale = 1, string color = "#6F86F2")
    {
        var ring = Art("spinner", scale, null, ("ink", color));
        ring.Node.Add<Turning>();
        return ring;
    }

    /// In a list that cannot be reached.
    public static Node Offline(float scale = 1.7f, string text = "No connection") => Box(0, 0,
        Art("offline", scale, Shade.Near).At(0, 26),
        Mark("close", 0.53f * scale, Red).At(26 * scale, -10),
        Bold(text, 34, Soft).At(0, -74));

    /// Turns while the game waits.
    public static Node Spinner(Node parent)
    {
        var spinner = Waiting(1.9f, "#FFFFFF").At(0, 30).Named("Indicator");
        parent.Holds(spinner);
        return spinner;
    }

    public static Label Notice(Node parent, string name, float size = 42)
    {
        var notice = Bright("", size, room: 640).Named(name);
        parent.Holds(notice);
        return notice;
    }

    /// White on dark, so that it is read also over the text of a popup. Its ground is as large as what it says.
    public static Plaque Toast(string text)
    {
        var label = Bright(text, 40, room: 580);
        (label.Wraps, label.Shrinks) = (true, false);
        var ground = Field(80, 80, Ink.Fade(0.94f), 28);
        (ground.Slices, ground.Node.Extent) = ((32, 32, 32, 32), label.Measure() + new Vector2(72, 36));
        return Worded(ground, label);
    }
}
