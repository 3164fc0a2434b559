/// <summary>Passes on a press on its collider.</summary>
public sealed class TouchEventHandler : Component, IColliderPress
{
    public Action? onMouseDownEvent;

    void IColliderPress.WhenColliderPressed() => onMouseDownEvent?.Invoke();
}
