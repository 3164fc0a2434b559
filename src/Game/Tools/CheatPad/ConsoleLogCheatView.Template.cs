using System.Numerics;
using KestromModule.CheatPad;
using KestromModule.UI.Extensions;

namespace KestromModule.CheatPadConsoleLogExtension;

// What the view is built of: search and filters above the list, pages below it, and two panels that lie over all of that.
public sealed partial class ConsoleLogCheatView
{
    const float Line = Pad.Height + Pad.Gap;

    DropDown drawModeDropdown = null!;
    TableView tableView = null!;
    Label pageInfoText = null!;
    Toggle ignoreInfoToggle = null!, ignoreWarningToggle = null!, ignoreErrorToggle = null!, ignorePlatformToggle = null!, searchModeToggle = null!;
    CheatPadInputField searchWindow = null!;
    Node detailLoggerRoot = null!, optionRoot = null!;
    Image detailLogBg = null!;
    Label detailLogDesc = null!;
    Toggle onOffToggle = null!;
    Label onOffText = null!, maxLogCountText = null!, maxErrorLogCountText = null!, logCountText = null!;
    Slider maxLogCountSlider = null!, maxErrorLogCountSlider = null!;

    public static Node Build()
    {
        var root = new Node(nameof(ConsoleLogCheatView)).Fill();
        // All the room that there is.
        root.Add<LayoutItem>(item => item.Wanted = new Vector2(Pad.Width, Screen.Height));
        root.Add<ConsoleLogCheatView>(view => root.Holds(view.List()).Holds(view.detailLoggerRoot = view.Detail(), view.optionRoot = view.Options()));
        return root;
    }

    Node[] List()
    {
        tableView = Kit.Table(0, 0);
        var list = tableView.Node.Fill();
        (list.Extent, list.Anchored) = (new Vector2(0, -3 * Line), new Vector2(0, -Line / 2));
        return
        [
            Pad.Beside(
                searchWindow = CheatPadInputField.Build("Find", 400),
                Pad.Tool("search", ReQueryLogs, Tone.Green),
                Pad.Tool("close", ClearSearchWindow),
                searchModeToggle = Pad.Chip("Stack", 106)).At(0, -Pad.Height / 2, Side.Top),
            Pad.Beside(
                Pad.Button("All", ShowAllLog, 76),
                Pad.Button("Errors", ShowErrorLog, 110),
                ignoreInfoToggle = Pad.Chip("Info", 84, isInverted: true),
                ignoreWarningToggle = Pad.Chip("Warning", 122, isInverted: true),
                ignoreErrorToggle = Pad.Chip("Error", 94, isInverted: true),
                ignorePlatformToggle = Pad.Chip("Platform", 124, isInverted: true)).At(0, -Pad.Height / 2 - Line, Side.Top),
            list,
            Pad.Beside(
                drawModeDropdown = Pad.Choice(176),
                Pad.Tool("next", ShowPrevInfo, turned: 180),
                Kit.Box(258, Pad.Height, pageInfoText = Kit.Bold("", 26, Color.White, room: 250)),
                Pad.Tool("next", ShowNextInfo),
                Pad.Tool("gear", OpenOption)).At(0, Pad.Height / 2, Side.Bottom),
        ];
    }

    /// <summary>One message as a whole, with its stack trace.</summary>
    Node Detail()
    {
        detailLogDesc = Pad.Text("", 25);
        (detailLogDesc.Wraps, detailLogDesc.Place, detailLogDesc.Node.Pivot) = (true, TextPlace.Top, Side.Top);
        detailLogDesc.Node.Extent = new Vector2(Pad.Width - 36, 0);
        detailLogDesc.Node.Add<Fitter>(fitter => fitter.FitsWidth = false);
        detailLogBg = Pad.Field(0, 0, Color.White);
        var page = detailLogBg.Node.Fill();
        (page.Extent, page.Anchored) = (new Vector2(0, -Line), new Vector2(0, -Line / 2));
        var window = new Node("Window").Fill();
        window.Extent = new Vector2(-36, -28);
        window.Add<Image>(ground => ground.Color = Color.Clear);
        window.Add<Mask>();
        window.Add<ScrollView>(scroll => (scroll.Content, scroll.IsHorizontal) = (detailLogDesc, false));
        var panel = Over().Fill();
        return panel.Holds(
            Pad.Beside(
                Pad.Tool("next", CloseDetailLog, turned: 180),
                Pad.Button("Copy", CopyDetailLog, 283, icon: "copy"),
                Pad.Button("Dark or light", ChangeDetailLogColorMode, 283)).At(0, -Pad.Height / 2, Side.Top),
            page.Holds(window.Holds(detailLogDesc.At(0, 0, Side.Top))));
    }

    Node Options()
    {
        (var most, maxLogCountSlider, maxLogCountText) = Pad.Slider("Messages kept", 0, 5000, isWhole: true);
        (var errors, maxErrorLogCountSlider, maxErrorLogCountText) = Pad.Slider("Errors kept", 0, 2000, isWhole: true);
        var panel = Over();
        // One sees the messages go.
        (panel.AnchorMin, panel.AnchorMax, panel.Pivot, panel.Extent) = (Side.UpperLeft, Side.UpperRight, Side.Top, new Vector2(0, 6 * Line + 30));
        return panel.Holds(Pad.View(
            Pad.Beside(Pad.Tool("next", CloseOption, turned: 180), Kit.Box(400, Pad.Height, Pad.Text("What is kept", 30).At(8, 0, Side.Left))),
            // Light, as what it says is blue or red.
            Pad.Field(Pad.Width, 80, Color.Of("#E3E9FB")).Holds(
                onOffText = Kit.Bold("", 30, align: TextAlign.Left).At(20, 0, Side.Left),
                onOffToggle = Kit.Toggle().At(-70, 0, Side.Right)),
            most,
            errors,
            Kit.Box(Pad.Width, 54, logCountText = Pad.Text("", 26, Pad.Quiet).At(4, 0, Side.Left)),
            Pad.Beside(Pad.Button("일반 로그 삭제", ClearNormalLog), Pad.Button("전체 로그 삭제", ClearAllLog, tone: Tone.Sky))));
    }

    /// <summary>Lies over the list, and over the shadows of the buttons above it.</summary>
    static Node Over()
    {
        var panel = new Node("Panel") { Active = false };
        Kit.Cover(panel, "Ground", Pad.Ground).Node.Extent = new Vector2(20);
        return panel;
    }
}
