using System.Numerics;

namespace KestromModule.CheatPad;

/// <summary>Runs one cheat.</summary>
public sealed class CheatPadButton : CheatPadElement
{
    PushButton button = null!;
    CheatInfo? cheat;

    public override bool Interactable { get => button.IsInteractable; set => button.IsInteractable = value; }

    public static Node Build()
    {
        var button = Pad.Button("", null);
        return button.Node.Add<CheatPadButton>(own =>
        {
            own.button = button;
            button.Clicked += () => own.cheat?.Run();
        });
    }

    public void Initialize(CheatInfo info)
    {
        Node.LocalScale = Vector3.One;
        button.Text = info.attribute.ButtonName;
        cheat = info;
    }

    protected override void WhenDisabled() => cheat = null;
}
