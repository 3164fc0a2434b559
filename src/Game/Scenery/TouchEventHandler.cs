using Fennoway.Engine;

/// Passes on a press on its collider.
public sealed class TouchEventHandler : Component, IColliderPress
{
    public Action? onMouseDownEvent;

    void IColliderPress.WhenColliderPressed() => onMouseDownEvent?.Invoke();
}
