namespace Fennoway.Engine;

/// A control that can be clicked.
public class Button : Control
{
    public event Action? Clicked;

    public void Click() => Clicked?.Invoke();
    public override void WhenPointerClick(Pointer pointer) { if (Answers) Click(); }
}
