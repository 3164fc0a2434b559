using System.Numerics;

namespace KestromModule.CheatPad;

/// <summary>The looks of the developer's panel: flat and dark, so that nobody takes it for the game. Its views are built line by line.</summary>
static class Pad
{
    public const float Width = 660, Height = 64, Gap = 10;
    public const float Half = (Width - Gap) / 2, Quarter = (Width - 3 * Gap) / 4;

    /// <summary>Without the gloss, which is too much where so many stand side by side.</summary>
    static readonly Tone Plain = Tone.Dark with { Gloss = "#00000000" };

    public static readonly Color
        Ground = Color.Of("#171B42"), Row = Color.Of("#282F66"), Line = Color.Of("#3B4485"), Chosen = Color.Of("#5268DC"),
        Quiet = Color.Of("#A3AEE6");

    /// <summary>It can be stretched, and takes the taps.</summary>
    public static Image Field(float width, float height, Color color)
    {
        var field = Kit.Field(80, 60, color, 16);
        (field.Slices, field.Catches, field.Node.Extent) = ((18, 18, 18, 18), true, new Vector2(width, height));
        return field;
    }

    /// <summary>Written later, so that nobody translates a word that the game happens to say, too.</summary>
    public static Label Text(string text, float size = 26, Color? color = null, float room = 0, TextAlign align = TextAlign.Left)
    {
        var label = Kit.Text("", size, color ?? Color.White, room, align);
        label.Text = text;
        return label;
    }

    public static PushButton Button(string text, Action? onClick, float width = Half, Tone? tone = null, string? icon = null) =>
        Kit.Button(text, tone ?? Plain, onClick, width, Height, 27, icon);

    public static PushButton Tool(string icon, Action? onClick, Tone? tone = null, float turned = 0)
    {
        var button = Kit.Tool(icon, onClick, tone ?? Plain, Height);
        button.Top.Children[0].LocalAngles = new Vector3(0, 0, turned);
        return button;
    }

    /// <summary>One of a list that opens.</summary>
    public static DropDown Choice(float width)
    {
        var caption = Kit.Bold("", 26, Color.White, room: width - 64, align: TextAlign.Left).At(16, 0, Side.Left);
        var field = Field(width, Height, Row).Holds(caption, Kit.Sign("next", 0.8f, "#A3AEE6").Turned(-90).At(-26, 0, Side.Right));
        return field.Node.Add<DropDown>(own => (own.Caption, own.RowHeight, own.Row) = (caption, Height, Option));

        Node Option(string text) =>
            Field(width, Height, Line).Holds(Kit.Bold(text, 26, Color.White, align: TextAlign.Left).At(16, 0, Side.Left));
    }

    /// <summary>A word to switch on and off. Inverted, it goes dark when it is on: for what is left out then.</summary>
    public static Toggle Chip(string text, float width, bool isInverted = false)
    {
        var lit = Field(width, Height, Chosen).Holds(Kit.Bold(text, 24, Color.White, room: width - 16)).Node;
        var dark = Field(width, Height, Row).Holds(Kit.Bold(text, 24, Quiet.Fade(0.75f), room: width - 16)).Node;
        var (mark, other) = isInverted ? (dark, lit) : (lit, dark);
        return Kit.Box(width, Height, other, mark).Add<Toggle>(toggle => toggle.Mark = mark);
    }

    /// <summary>A name and a value to pull. What the value says is written on the right by its owner.</summary>
    public static (Node Line, Slider Slider, Label Value) Slider(string name, float low, float high, bool isWhole)
    {
        const float border = 18, nameWidth = 210, valueWidth = 96, knobSize = 32, room = Width - 2 * border - nameWidth - valueWidth - knobSize;
        var (fill, knob) = (Kit.Field(12, 10, Chosen, 5), Kit.Field(knobSize, knobSize, Color.White, knobSize / 2).Node);
        fill.Slices = (5, 0, 5, 0);
        (fill.Node.AnchorMin, fill.Node.AnchorMax, fill.Node.Pivot) = (Side.Left, Side.Left, Side.Left);
        var groove = Kit.Box(room, Height, Kit.Field(room, 10, Line, 5), fill, knob.At(0, 0, Side.Left));
        groove.Add<Image>(image => image.Color = Color.Clear);
        var slider = groove.Add<Slider>(own => (own.Fill, own.Handle, own.Low, own.High, own.IsWhole) = (fill, knob, low, high, isWhole));
        var value = Kit.Bold("", 27, Color.White, align: TextAlign.Right).At(-border, 0, Side.Right);
        var line = Field(Width, Height, Row).Named(name).Holds(
            Text(name, 25, room: nameWidth).At(border, 0, Side.Left), groove.At(border + nameWidth + (knobSize + room) / 2, 0, Side.Left), value);
        return (line, slider, value);
    }

    /// <summary>Side by side from the left.</summary>
    public static Node Beside(params ReadOnlySpan<Node> parts)
    {
        var line = Kit.Box(Width, Height, parts);
        line.Add<HorizontalLayout>(layout => (layout.Spacing, layout.Align) = (Gap, Side.Left));
        return line;
    }

    /// <summary>One below the other from the top.</summary>
    public static Node View(params ReadOnlySpan<Node> lines)
    {
        var view = new Node("View").Fill();
        view.Add<VerticalLayout>(layout => (layout.Spacing, layout.Align) = (Gap, Side.Top));
        return view.Holds(lines);
    }

    public static Node View<T>(Func<T, Node[]> lines) where T : Component, new()
    {
        var view = View();
        return view.Holds(lines(view.Add<T>()));
    }

    /// <summary>A heading over the lines that follow.</summary>
    public static Node Head(string text) => Kit.Box(Width, 34, Text(text, 24, Quiet).At(2, -4, Side.Left));
}
