namespace KestromModule.CheatPad;

/// <summary>A name and a switch; the whole line takes the tap.</summary>
public sealed class CheatPadToggle : CheatPadElement
{
    Toggle toggle = null!;

    public bool IsOn { get => toggle.IsOn; set => toggle.IsOn = value; }
    public event Action<bool> Changed { add => toggle.Changed += value; remove => toggle.Changed -= value; }

    public override bool Interactable
    {
        get => toggle.IsInteractable;
        set
        {
            toggle.IsInteractable = value;
            Dim(value);
        }
    }

    public static CheatPadToggle Build(string name, float width = Pad.Half, string? key = null, Action<bool>? onChange = null)
    {
        var own = Kit.Toggle().Scaled(0.8f).At(-56, 0, Side.Right);
        var line = Pad.Field(width, Pad.Height, Pad.Row).Named(name).Holds(
            Pad.Text(name, 25, room: width - 130).At(18, 0, Side.Left), own).Node;
        line.Add<Button>().Clicked += () => { if (own.IsInteractable) own.IsOn = !own.IsOn; };
        own.Changed += onChange;
        return line.Add<CheatPadToggle>(element => (element.toggle, element.Key) = (own, key));
    }

    /// <summary>Without telling anyone.</summary>
    public void SetQuietly(bool value) => toggle.SetQuietly(value);

    protected override void Read(string key) => IsOn = SettingsStore.GetInt(key) != 0;
    protected override void Write(string key) => SettingsStore.SetInt(key, IsOn ? 1 : 0);
}
