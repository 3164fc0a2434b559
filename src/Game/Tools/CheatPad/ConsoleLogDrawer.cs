using KestromModule.CheatPad;
using KestromModule.PexoPool;
using LogInfo = KestromModule.CheatPadConsoleLogExtension.ConsoleLogger.LogInfo;

namespace KestromModule.CheatPadConsoleLogExtension;

/// <summary>One line of the log. Pressed, it shows the whole message.</summary>
public sealed class ConsoleLogDrawer : Component
{
    public const float Height = 50;
    /// <summary>More has no room beside each other.</summary>
    const int MostLetters = 120;

    Label logText = null!;
    IDetailLogHandler? detailLogHandler;
    LogInfo myInfo = null!;

    /// <summary>Its place in the list.</summary>
    public int Index { get; private set; }

    public static Node Build()
    {
        var text = Pad.Text("", 23).At(12, 1, Side.Left);
        var window = Kit.Box(Pad.Width - 12, Height, text);
        window.Add<Mask>();
        var row = Kit.Box(Pad.Width, Height, window, Kit.Field(Pad.Width, 2, Pad.Row, 0).At(0, 0, Side.Bottom));
        row.Add<Image>(ground => ground.Color = Color.Clear);
        var drawer = row.Add<ConsoleLogDrawer>(drawer => drawer.logText = text);
        row.Add<Button>().Clicked += drawer.ShowMyInfo;
        return row;
    }

    public static ConsoleLogDrawer Create(LogInfo info, Node parent, IDetailLogHandler handler, int index)
    {
        var drawer = Pool.GetItem<ConsoleLogDrawer>(parent)!;
        (drawer.Index, drawer.detailLogHandler) = (index, handler);
        drawer.Initialize(info);
        return drawer;
    }

    public void Initialize(LogInfo info)
    {
        myInfo = info;
        logText.Text = GetTitleText();
        Node.LocalScale = System.Numerics.Vector3.One;
    }

    /// <summary>Only the beginning of a long message: a page of them must not slow a frame down.</summary>
    public string GetTitleText()
    {
        var end = myInfo.Title.AsSpan().IndexOfAny('\r', '\n');
        var title = myInfo.Title[..Math.Min(end < 0 ? myInfo.Title.Length : end, MostLetters)];
        return $"({Index}) {LabelOf(myInfo.Type)}[{myInfo.LogTime:hh\\:mm\\:ss}] {title}";
    }

    static string LabelOf(ConsoleLogger.CustomLogType type) => type switch
    {
        ConsoleLogger.CustomLogType.Warning => "<color=yellow>(Warning)</color> ",
        ConsoleLogger.CustomLogType.Error => "<color=orange>(Error)</color> ",
        ConsoleLogger.CustomLogType.Assert => "<color=red>(Assert)</color> ",
        ConsoleLogger.CustomLogType.Exception => "<color=red>(Exception)</color> ",
        _ => "",
    };

    void ShowMyInfo() => detailLogHandler?.DrawDetailLog(myInfo);

    public void Abandon() => Pool.AbandonImmediate(Node);
}
