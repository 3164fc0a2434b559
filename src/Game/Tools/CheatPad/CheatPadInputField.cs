namespace KestromModule.CheatPad;

/// <summary>A name and a text to type, in one line.</summary>
public sealed class CheatPadInputField : CheatPadElement
{
    const float Border = 18, Between = 12;

    TextInput inputField = null!;

    public string Text { get => inputField.Text; set => inputField.Text = value; }

    public event Action<string> Changed { add => inputField.Changed += value; remove => inputField.Changed -= value; }
    /// <summary>Enter was pressed.</summary>
    public event Action<string> Submitted { add => inputField.Submitted += value; remove => inputField.Submitted -= value; }
    /// <summary>The tester has left it, however.</summary>
    public event Action<string> Finished { add => inputField.Finished += value; remove => inputField.Finished -= value; }

    public override bool Interactable
    {
        get => inputField.IsInteractable;
        set
        {
            inputField.IsInteractable = value;
            Dim(value);
        }
    }

    public static CheatPadInputField Build(string name, float width = Pad.Half, string? key = null)
    {
        var title = Pad.Text(name, 24, Pad.Quiet).At(Border, 0, Side.Left);
        var from = name == "" ? Border : Border + title.Measure().X + Between;
        var text = Kit.Bold("", 27, Color.White, align: TextAlign.Left);
        var window = Kit.Box(width - from - Border, Pad.Height - 8, text.Node.Fill()).At((from - Border) / 2, 0);
        window.Add<Mask>();
        var field = Pad.Field(width, Pad.Height, Pad.Row).Named(name).Holds(title, window).Node;
        var input = field.Add<TextInput>(own => (own.Label, own.CaretColor) = (text, Color.White));
        return field.Add<CheatPadInputField>(own => (own.inputField, own.Key) = (input, key));
    }

    protected override void Read(string key) => Text = SettingsStore.GetString(key);
    protected override void Write(string key) => SettingsStore.SetString(key, Text);
}
