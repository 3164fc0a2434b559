namespace KestromModule.CheatPad;

/// Runs one cheat.
public sealed class CheatPadButton : CheatPadElement
{
    PushButton button = null!;

    public override bool Interactable { get => button.IsInteractable; set => button.IsInteractable = value; }

    public static Node Build()
    {
        var button = Pad.Button("", null);
        return button.Node.Add<CheatPadButton>(own => own.button = button);
    }

    public void Initialize(string name, Action run)
    {
        button.Text = name;
        button.Clicked += run;
    }
}
