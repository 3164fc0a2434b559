namespace Fennoway.Game;

// What the player sets.
public static partial class Kit
{
    public static SlideToggle Toggle(Action<bool>? onChange = null)
    {
        var (root, knob) = (Box(104, 56), Knob());
        return Sliding(root, root, knob, onChange);
    }

    /// <summary>An icon, a name and a switch; the whole row takes the tap.</summary>
    public static SlideToggle SettingRow(string icon, string text, Action<bool>? onChange = null, float width = 568)
    {
        var row = Field(width, 92).Named(text).Holds(
            Field(60, 60, Color.Of(Tone.Blue.Top), 18).Holds(Sign(icon, 1.15f, hole: Tone.Blue.Top)).At(46, 0, Side.Left),
            Bold(text, 36, room: width - 240, align: TextAlign.Left).At(100, -1, Side.Left));
        return Switched(row, onChange);
    }

    /// <summary>A sentence to agree to and a switch; the whole row takes the tap.</summary>
    public static SlideToggle AgreeRow(Label text, float height, Action<bool>? onChange = null) =>
        Switched(Field(568, height).Named("Agree").Holds(text.At(28, 1, Side.Left)), onChange);

    static SlideToggle Switched(Image row, Action<bool>? onChange)
    {
        var groove = Box(104, 56).At(-72, 0, Side.Right);
        return Sliding(row.Holds(groove), groove, Knob(), onChange);
    }

    static Image Knob() => Drawn("Knob", Picture.Art("button", Tone.Cream.Values(56, 60, 28, 7)), Shade.Near);

    static SlideToggle Sliding(Node root, Node groove, Image knob, Action<bool>? onChange)
    {
        Image edge = Field(96, 48, corner: 24), ground = Field(94, 43, corner: 21.5f).At(0, -2.5f);
        groove.Holds(Field(104, 56, Ink, 28), edge, ground, knob);
        var toggle = root.Add<SlideToggle>(t => (t.Knob, t.Groove) = (knob, [edge, ground]));
        (root.Get<Image>() ?? root.Add<Image>(i => i.Color = Color.Clear)).Catches = true;
        toggle.Changed += onChange;
        return toggle;
    }

    /// <summary>One among a few.</summary>
    public static ChoiceBar Choice(string[] texts, float width, float height = 78, float size = 34, Tone? tone = null, Action<int>? onChange = null)
    {
        var corner = height * 0.36f;
        var root = Field(width, height, Ink, corner).Named("Choice").Node;
        root.Holds(Field(width - 8, height - 8, Color.Of("#4557BE"), corner - 4));
        var bar = root.Add<ChoiceBar>();
        var cell = (width - 8) / texts.Length;
        for (var i = 0; i < texts.Length; i++)
        {
            var x = (i - (texts.Length - 1) / 2f) * cell;
            var flat = Box(cell, height, Bold(texts[i], size, Color.Of("#D5DDFF"), room: cell - 20)).At(x, 0);
            flat.Add<Image>(image => image.Color = Color.Clear);
            var raised = Button(texts[i], tone ?? Tone.Yellow, null, cell + 4, height + 4, size).At(x, 0);
            root.Holds(flat, raised);
            bar.Add(flat, raised);
        }
        bar.Changed += onChange;
        return bar;
    }

    /// <summary>A line to type a name or a code into.</summary>
    public static TextInput Input(float width = 568, float height = 112, float size = 50, int? limit = null, string hint = "")
    {
        var well = Well(width, height).Named("Input");
        well.Catches = true;
        var label = Bold("", size, align: TextAlign.Left);
        var placeholder = Bold(hint, size, Soft.Fade(0.6f), room: width - 72, align: TextAlign.Left).At(0, 0, Side.Left);
        var window = Box(width - 72, height - 16, label.Node.Fill(), placeholder).At(0, 1);
        window.Add<Mask>();
        return well.Holds(window).Node.Add<TextInput>(i =>
            (i.Label, i.Placeholder, i.CaretColor, i.Limit) = (label, placeholder, Color.Of(Tone.Blue.Bottom), limit));
    }
}
