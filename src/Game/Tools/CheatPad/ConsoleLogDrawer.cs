using KestromModule.CheatPad;

namespace KestromModule.CheatPadConsoleLogExtension;

/// One line of the log. Pressed, it shows the whole message.
public sealed class ConsoleLogDrawer : Component
{
    public const float Height = 50;

    Label logText = null!;

    public static Node Build()
    {
        var text = Pad.Text("", 23).At(12, 1, Side.Left);
        var window = Kit.Box(Pad.Width - 12, Height, text);
        window.Add<Mask>();
        var row = Kit.Box(Pad.Width, Height, window, Kit.Field(Pad.Width, 2, Pad.Row, 0).At(0, 0, Side.Bottom));
        row.Add<Image>(ground => ground.Color = Color.Clear);
        row.Add<Button>();
        row.Add<ConsoleLogDrawer>(drawer => drawer.logText = text);
        return row;
    }

    public string Text { get => logText.Text; set => logText.Text = value; }
}
