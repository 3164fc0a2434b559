using System.Numerics;

namespace Fennoway.Game;

/// <summary>The pieces that pages and popups are built from. Here: what waits, fails, or lies over the whole screen.</summary>
public static partial class Kit
{
    /// <summary>A plain colour over everything, which also keeps the taps.</summary>
    public static Image Cover(Node parent, string name, Color color) =>
        new Node(name, parent).Fill().Add<Image>(image => image.Color = color);

    /// <summary>Dims what lies behind a question. A plain black would turn the lawn into mud.</summary>
    public static Image Dim(Node parent)
    {
        var night = Cover(parent, "Curtain", Color.Of("#141A42").Fade(0));
        night.Node.Add<Dimmer>();
        return night;
    }

    /// <summary>Takes away what lay over everything. Whoever looks for it finds it gone at once; its picture fades.</summary>
    public static async Task FadeAwayAsync(this Component overlay)
    {
        var picture = overlay.Node;
        overlay.DestroyNow();
        var all = picture.GetOrAdd<Group>();
        all.Catches = false;
        await all.FadeTo(0, 0.25f).Unscaled();
        picture.DestroyNow();
    }

    /// <summary>Behind a gain that fills the screen: only what is won is seen, in blue light.</summary>
    public static Image Night() => Drawn("Night", Light.Night);

    /// <summary>A ring of dots that turns: in place of the button that was pressed, in an empty list, over the dimmed page.</summary>
    public static Image Waiting(float scale = 1, string color = "#6F86F2")
    {
        var ring = Art("spinner", scale, null, ("ink", color));
        ring.Node.Add<Turning>();
        return ring;
    }

    /// <summary>In a list that cannot be reached.</summary>
    public static Node Offline(float scale = 1.7f, string text = "No connection") => Box(0, 0,
        Art("offline", scale, Shade.Near).At(0, 26),
        Mark("close", 0.53f * scale, Red).At(26 * scale, -10),
        Bold(text, 34, Soft).At(0, -74));

    /// <summary>Turns while the game waits.</summary>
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

    /// <summary>White on dark, so that it is read also over the text of a popup. Its ground is as large as what it says.</summary>
    public static Plaque Toast(string text)
    {
        var label = Bright(text, 40, room: 580);
        (label.Wraps, label.Shrinks) = (true, false);
        var ground = Field(80, 80, Ink.Fade(0.94f), 28);
        (ground.Slices, ground.Node.Extent) = ((32, 32, 32, 32), label.Measure() + new Vector2(72, 36));
        return Worded(ground, label);
    }
}
