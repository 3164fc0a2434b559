namespace Fennoway.Engine;

/// <summary>A control that can be clicked.</summary>
public class Button : Control
{
    /// <summary>Whoever is impatient presses it again. Where the first click takes it away, those of the next second still don't reach what comes to
    /// light there: for buttons that cost something, or keep the player waiting.</summary>
    public bool KeepsPlace { get; set; }
    public event Action? Clicked;

    public void Click() => Clicked?.Invoke();
    public override void WhenPointerClick(Pointer pointer) { if (Answers) Click(); }
}
