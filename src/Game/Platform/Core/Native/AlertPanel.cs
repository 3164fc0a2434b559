using KestromModule.Core;

namespace Pexmora.Native;

/// The phone's own question, over everything that the game shows.
sealed class AlertPanel : Component, IEscapeListener
{
    const int Order = 32000;

    PhoneListener listener = null!;

    public static AlertPanel Show(PhoneListener listener, string title, string message, string positive, string negative)
    {
        var panel = new Node(nameof(AlertPanel)).Fill().Add<AlertPanel>();
        panel.Node.Add<Canvas>(canvas => canvas.Order = Order);
        panel.listener = listener;
        Kit.Cover(panel, "Curtain", Color.Black.Fade(0.5f));
        var buttons = Kit.Row(540, 96, 20).At(0, -110);
        if (negative != "") buttons.Holds(panel.Choice(negative));
        panel.Holds(Kit.Plate(600, 400, Tone.Cream, 40, 10, Shade.Panel).Holds(
            Kit.Bold(title, 42, room: 540).At(0, 130),
            Message(message).At(0, 30),
            buttons.Holds(panel.Choice(positive))));
        panel.Node.SetParent(Scene.Kept.Root, keepPlace: false);
        return panel;
    }

    protected override void WhenEnabled() => EscapeButtonHandler.Instance.PushListener(this);
    protected override void WhenDisabled() => EscapeButtonHandler.Instance.Remove(this);

    public void OnEscape() => Close("alertButtonCanceled");

    PushButton Choice(string label) => Kit.Button(label, Tone.Sky, () => Close("alertButtonClicked", label), width: 250, height: 96);

    static Label Message(string text)
    {
        var label = Kit.Text(text, 32, room: 540);
        label.Node.Extent = new System.Numerics.Vector2(540, 130);
        label.Wraps = true;
        return label;
    }

    void Close(string answer, params object[] arguments)
    {
        Node.DestroyNow();
        listener.Hear(answer, arguments);
    }
}
