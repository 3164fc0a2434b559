namespace KestromModule.CheatPad;

/// Only to be read.
public sealed class CheatPadLabel : CheatPadElement
{
    public override bool Interactable { get => false; set { } }
}
