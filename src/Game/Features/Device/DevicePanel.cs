namespace Pexmora.Native;

/// <summary>A question of the device itself, over everything that the game shows.</summary>
abstract class DevicePanel : Component, IEscapeListener
{
    const int Order = 32000;

    protected static T Open<T>() where T : DevicePanel, new()
    {
        var panel = new Node(typeof(T).Name).Fill().Add<T>();
        panel.Node.Add<Canvas>(canvas => canvas.Order = Order);
        Kit.Dim(panel);
        panel.Node.SetParent(Scene.Kept.Root, keepPlace: false);
        return panel;
    }

    protected override void WhenEnabled() => EscapeButtonHandler.Instance.PushListener(this);
    protected override void WhenDisabled() => EscapeButtonHandler.Instance.Remove(this);

    public abstract void OnEscape();
}
