namespace Pexmora.Native;

/// The phone's own question, over everything that the game shows.
sealed class AlertPanel : DevicePanel
{
    PhoneListener listener = null!;

    public static AlertPanel Show(PhoneListener listener, string title, string message, string positive, string negative)
    {
        var panel = Open<AlertPanel>();
        panel.listener = listener;
        var buttons = Kit.Row(540, 96, 20).At(0, -110);
        if (negative != "") buttons.Holds(panel.Choice(negative));
        panel.Holds(Kit.Plate(600, 400, Tone.Cream, 40, 10, Shade.Panel).Holds(
            Kit.Bold(title, 42, room: 540).At(0, 130),
            Message(message).At(0, 30),
            buttons.Holds(panel.Choice(positive))));
        return panel;
    }

    public override void OnEscape() => Close("alertButtonCanceled");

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
