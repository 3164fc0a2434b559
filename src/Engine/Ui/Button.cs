namespace Fennoway.Engine;

/// <summary>A control that can be clicked.</summary>
public class Button : Control
{
    /// <summary>For what costs something: whoever is impatient presses it again. Where the first click takes it away, those of the next second
    /// don't reach what comes to light there.</summary>
    public bool KeepsPlace { get; set; }
    public event Action? Clicked;

    public void Click() => Clicked?.Invoke();
    public override void WhenPointerClick(Pointer pointer) { if (Answers) Click(); }
}
