using Popups;
using Tessaro;

namespace Fennoway.Game;

/// <summary>Tells a press on a thing that the tutorial points at.</summary>
public sealed class TutorialTouchHandler : Component, IColliderPress, IPressedBelowPopup
{
    public event Action<Node>? OnMouseDownEvent;

    public bool TakesPresses => PopupManager.CurrentPopup is TutorialPopup;

    void IColliderPress.WhenColliderPressed()
    {
        if (TutorialPopup.CanTouch) OnMouseDownEvent?.Invoke(Node);
    }
}
