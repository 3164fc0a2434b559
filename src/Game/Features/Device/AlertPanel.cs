namespace Pexmora.Native;

/// <summary>The phone's own question, over everything that the game shows.</summary>
sealed class AlertPanel : DevicePanel
{
    PhoneListener listener = null!;

    public static AlertPanel Show(PhoneListener listener, string title, string message, string positive, string negative)
    {
        var panel = Open<AlertPanel>();
        panel.listener = listener;
        var buttons = Kit.Row(540, 96, 20).At(0, 90, Side.Bottom);
        if (negative != "") buttons.Holds(panel.Choice(negative));
        var text = Message(message);
        var height = MathF.Max(130, text.Measure().Y + 40);
        panel.Holds(Kit.Plate(600, 270 + height, Tone.Cream, 40, 10, Shade.Panel).Holds(
            Kit.Bold(title, 42, room: 540).At(0, -70, Side.Top),
            text.At(0, -105 - height / 2, Side.Top),
            buttons.Holds(panel.Choice(positive))));
        return panel;
    }

    public override void OnEscape() => Close("alertButtonCanceled");

    PushButton Choice(string label) => Kit.Button(label, Tone.Sky, () => Close("alertButtonClicked", label), width: 250, height: 96);

    static Label Message(string text)
    {
        // In the player's language at once: the panel is made to fit it. Notes of the maker come as they are.
        var label = Kit.Text(LocalizationHelper.HasString(text) ? LocalizationHelper.GetString(text) : text, 32, room: 540);
        (label.Wraps, label.Shrinks) = (true, false);
        return label;
    }

    void Close(string answer, params object[] arguments)
    {
        this.FadeAwayAsync().Forget();
        listener.Hear(answer, arguments);
    }
}
