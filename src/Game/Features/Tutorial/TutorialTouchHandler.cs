using Popups;

namespace Fennoway.Game;

/// Tells a press on a thing that the tutorial points at.
public sealed class TutorialTouchHandler : Component, IColliderPress
{
    public event Action<Node>? OnMouseDownEvent;

    void IColliderPress.WhenColliderPressed()
    {
        if (TutorialPopup.CanTouch) OnMouseDownEvent?.Invoke(Node);
    }
}
