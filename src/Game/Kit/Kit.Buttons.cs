namespace Fennoway.Game;

// What is pressed. Colours have meanings: yellow goes on, green pays or confirms, light blue is the second choice or costs the player
// something, grey is not now.
public static partial class Kit
{
    /// <summary>The one main action of a screen, in a popup always the last piece.</summary>
    public static PushButton MainButton(string text, Action? onClick = null, Tone? tone = null, string? icon = null,
        float width = 420, float height = 140, float size = 66)
    {
        var shape = ButtonShape.Main(width, height);
        var button = PushButton.Build(text, shape, tone ?? Tone.Yellow, onClick);
        button.Top.Holds(button.Glint = Glint(width - 33, height - 46, shape.Corner - 15));
        return Write(button, text, size, width - 84, icon);
    }

    public static PushButton Button(string text, Tone tone, Action? onClick = null,
        float width = 360, float height = 112, float size = 0, string? icon = null) =>
        Write(PushButton.Build(text, ButtonShape.Plain(width, height), tone, onClick), text, size > 0 ? size : height * 0.43f, width - 32, icon);

    /// <summary>Gear, close, plus: yellow. Second choices among them: light blue.</summary>
    public static PushButton Tool(string icon, Action? onClick = null, Tone? tone = null, float size = 68)
    {
        var button = PushButton.Build(icon, ButtonShape.Tool(size), tone ?? Tone.Yellow, onClick);
        button.Top.Holds(Icon(icon, size / 68 * (size < 60 ? 1 : 1.15f), button.Tone));
        return button;
    }

    /// <summary>The face of a booster.</summary>
    public static PushButton RoundButton(string icon, Action? onClick = null, Tone? tone = null, float scale = 1)
    {
        var button = PushButton.Build(icon, ButtonShape.Round, tone ?? Tone.Yellow, onClick).Scaled(scale);
        button.Top.Holds(Icon(icon, 1.62f, button.Tone));
        return button;
    }

    /// <summary>The same face where it is only shown.</summary>
    public static Image RoundFace(float scale = 1, Shadow? shadow = null)
    {
        var picture = ButtonShape.Round.Face(Tone.Yellow, pressed: false);
        return Drawn("Face", picture, shadow ?? Shade.Lift, scale);
    }

    /// <summary>A way to go on for coins. The button's text is the price.</summary>
    public static PushButton CoinOffer(string text, Action? onClick = null)
    {
        var button = PushButton.Build(text, CoinOfferShape(isAlone: false), Tone.Yellow, onClick);
        button.KeepsPlace = true;
        return Offer(button, text, Coin(0.95f).At(-50, -32), Bright("", 50, Tone.Yellow.Line, room: 110).At(30, -32));
    }

    /// <summary>Without another offer beside it, it is as wide as a main action.</summary>
    public static ButtonShape CoinOfferShape(bool isAlone) => ButtonShape.Main(isAlone ? 420 : 292, 204);

    /// <summary>The same for a video, beside it.</summary>
    public static PushButton VideoOffer(string text, Action? onClick = null)
    {
        var button = PushButton.Build(text, ButtonShape.Plain(264, 176), Tone.Sky, onClick);
        return Offer(button, text, Icon("video", 1.35f, Tone.Sky).At(-54, -28.5f), Bright("FREE", 42, Tone.Sky.Line, room: 120).At(30, -28.5f));
    }

    static PushButton Offer(PushButton button, string text, Image sign, Label price)
    {
        var y = price.Node.Anchored.Y;
        button.Top.Holds(
            Bright(text, 38, button.Tone.Line, room: 216).At(0, y + 70),
            Field(210, 72, Color.Of(button.Tone.Wall).Fade(0.47f), 24).At(0, y),
            sign,
            price);
        button.Label = price;
        return button;
    }

    /// <summary>The main action where it is nothing but to buy. The button's text is the price.</summary>
    public static PushButton BuyButton(Action? onClick = null)
    {
        var button = PushButton.Build("Buy", ButtonShape.Main(420, 140), Tone.Green, onClick);
        button.KeepsPlace = true;
        button.Label = Bright("", 66, Tone.Green.Line, room: 160).At(36, 0);
        button.Top.Holds(Coin(1.3f).At(-70, 0), button.Label);
        return button;
    }

    /// <summary>Beside the map: the thing itself stands out over the top, its name or the time left is written below.</summary>
    public static PushButton SideButton(string text, Action? onClick, params ReadOnlySpan<Node> things)
    {
        var button = PushButton.Build(text, ButtonShape.Plain(116, 124), Tone.Sky with { Gloss = "#00000000" }, onClick);
        button.Label = Bold(text, 26, Color.White, room: 88).At(0, -36.5f);
        button.Top.Holds(Field(102, 36, Color.Of(Tone.Sky.Wall), 16).At(0, -35.5f), button.Label);
        button.Top.Holds(things);
        return button;
    }

    /// <summary>A white sign with a hard little shadow in the tone of what it lies on.</summary>
    public static Image Icon(string name, float scale, Tone on)
    {
        var icon = Sign(name, scale, hole: on.Bottom);
        icon.Shadow = new Shadow(0, 2 * scale, 0, Color.Of(on.Line));
        return icon;
    }

    /// <summary>A flat sign: its colour, and what shows through it.</summary>
    public static Image Sign(string name, float scale, string color = "#FFFFFF", string hole = "#FFFFFF") =>
        Art("icon-" + name, scale, null, ("ink", color), ("hole", hole));

    /// <summary>An icon stands left of the text.</summary>
    static PushButton Write(PushButton button, string text, float size, float room, string? icon)
    {
        var beside = icon == null ? 0 : size * 1.25f;
        var label = button.Label = Bright(text, size, button.Tone.Line, room - beside).At(beside / 2, 0);
        button.Top.Holds(label);
        if (icon != null)
            button.Top.Holds(Icon(icon, size / 32, button.Tone).Node.Add<LeadingSign>(s => s.Label = label));
        return button;
    }
}
