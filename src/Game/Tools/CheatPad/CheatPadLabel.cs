namespace KestromModule.CheatPad;

/// <summary>Only to be read.</summary>
public sealed class CheatPadLabel : CheatPadElement
{
    public override bool Interactable { get => false; set { } }
}
