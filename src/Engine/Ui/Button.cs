namespace Fennoway.Engine;

/// The colours a control takes on in its states.
public sealed record StateColors(Color Normal, Color Over, Color Pressed, Color Selected, Color Disabled);

/// A control that can be clicked.
public class Button : Component, IPointerClick
{
    public bool IsInteractable { get; set; } = true;
    /// Tints the node's graphic; none changes nothing.
    public StateColors? Colors { get; set; }
    public event Action? Clicked;

    public void Click() => Clicked?.Invoke();
    void IPointerClick.WhenPointerClick(Pointer pointer) { if (IsInteractable) Click(); }
}
