namespace Fennoway.Engine;

/// A control that can be clicked.
public class Button : Control, IPointerClick
{
    public event Action? Clicked;

    public void Click() => Clicked?.Invoke();
    public virtual void WhenPointerClick(Pointer pointer) { if (Answers) Click(); }
}
