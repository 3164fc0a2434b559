namespace KestromModule.CheatPad;

/// <summary>Only to be read. Nothing uses it yet.</summary>
public sealed class CheatPadLabel : CheatPadElement
{
    public override bool Interactable { get => false; set { } }
}
