namespace Fennoway.Engine;

/// <summary>A control that can be clicked.</summary>
public class Button : Control
{
    public event Action? Clicked;

    public void Click() => Clicked?.Invoke();
    public override void WhenPointerClick(Pointer pointer) { if (Answers) Click(); }
}
