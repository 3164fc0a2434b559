namespace Tessaro.LevelEditor;

// From top to bottom: which level it is, its size and colours, what the check says, and where it goes.
public sealed partial class EditPanel
{
    public const float Width = 540, Height = 1500;
    const float Room = 464;

    readonly Image[] colors = new Image[Constants.UsableColors.Count];
    Label title = null!, state = null!, file = null!, width = null!, height = null!, karts = null!, report = null!;
    Image stateGround = null!;
    SlideToggle hard = null!;
    (int, bool, int, int, int, bool, int) shown;

    public static EditPanel Build()
    {
        var panel = Kit.Plate(Width, Height, Tone.Cream, 46, 12, Shade.Panel).Node.Add<EditPanel>();
        panel.Furnish();
        return panel;
    }

    void Furnish()
    {
        title = Kit.Bright("", 50, Tone.Blue.Line, room: Room).At(0, 4);
        state = Kit.Bold("", 26, Color.White);
        stateGround = Kit.Field(236, 44, Kit.Done, 22).Holds(state);
        file = Kit.Bold("", 30, Kit.Soft, align: TextAlign.Left);
        report = Kit.Text("", 27, align: TextAlign.Left);
        report.Node.Fill();
        (report.Wraps, report.Shrinks, report.Place, report.HasTags) = (true, true, TextPlace.Top, false);
        var number = Kit.Input(188, 80, 36, limit: 4, hint: "File");
        number.Accepts = char.IsAsciiDigit;
        number.Submitted += text => { number.Text = ""; GoTo(text); };
        hard = Kit.SettingRow("star", "Hard level", isHard => inspector.SetHardLevel(isHard), Room);
        Node.Holds(
            Kit.Plate(Width, 104, Tone.Blue, 36, 9, Shade.Near).Holds(title).At(0, -52, Side.Top),
            file.At(40, -144, Side.UpperLeft), stateGround.At(-156, -144, Side.UpperRight),
            Command("<", Tone.Sky, 100, () => Leave(inspector.PrevLevel)).At(-182, -218, Side.Top),
            number.At(-26, -218, Side.Top),
            Command(">", Tone.Sky, 100, () => Leave(inspector.NextLevel)).At(130, -218, Side.Top),
            Command("New", Tone.Sky, 226, () => Leave(inspector.NewLevel)).At(-119, -312, Side.Top),
            Command("Reset", Tone.Sky, 226, () => Leave(inspector.ResetLevel)).At(119, -312, Side.Top),
            Steps("Columns", out width, by => Resize(controller.BoardWidthOpened + by, controller.BoardHeightOpened)).At(0, -408, Side.Top),
            Steps("Rows", out height, by => Resize(controller.BoardWidthOpened, controller.BoardHeightOpened + by)).At(0, -500, Side.Top),
            hard.At(0, -598, Side.Top),
            Kit.Bold("Colours for karts of any colour", 26, Kit.Soft).At(0, -670, Side.Top),
            Colors().At(0, -728, Side.Top),
            karts = Kit.Bold("", 30, align: TextAlign.Left).At(40, -816, Side.UpperLeft),
            Command("Fill", Tone.Sky, 180, Fill).At(-128, -816, Side.UpperRight),
            Kit.Field(Room, 346).Holds(Kit.Box(Room - 44, 306, report)).At(0, -1050, Side.Top),
            Command("Check", Tone.Sky, 226, Check).At(-119, -1276, Side.Top),
            Command("Save", Tone.Green, 226, Save).At(119, -1276, Side.Top),
            Kit.MainButton("PLAY", Sounding(() => PlayWanted?.Invoke()), width: Room, height: 124, size: 56).At(0, -1400, Side.Top));
    }

    PushButton Command(string text, Tone tone, float width, Action command) =>
        Kit.Button(text, tone, Sounding(command), width, 80, 36);

    Node Steps(string name, out Label value, Action<int> change)
    {
        value = Kit.Bold("", 38).At(-128, 0, Side.Right);
        return Kit.Field(Room, 80).Holds(
            Kit.Bold(name, 34, align: TextAlign.Left).At(28, 0, Side.Left),
            Kit.Button("-", Tone.Sky, Sounding(() => change(-1)), 68, 68, 40).Named($"{name} -").At(-206, 0, Side.Right),
            value,
            Kit.Tool("plus", Sounding(() => change(1)), Tone.Sky).Named($"{name} +").At(-48, 0, Side.Right));
    }

    Node Colors()
    {
        var row = Kit.Field(Room, 72).Node;
        for (var i = 0; i < colors.Length; i++)
        {
            var color = Constants.UsableColors[i];
            var button = Kit.Box(50, 72, colors[i] = Kit.Kart(color, 0.62f)).At((i - 4) * 50, 0);
            button.Name = $"{color}";
            button.Add<Image>(image => image.Color = Color.Clear);
            button.Add<Button>().Clicked += Sounding(() => SwitchColor(color));
            row.Holds(button);
        }
        return row;
    }

    /// <summary>Writes only what has changed since the last frame.</summary>
    void Show()
    {
        var level = controller.CurrentLevel;
        var chosen = 0;
        foreach (var color in level.colorCandidates ?? []) chosen |= 1 << (int)color;
        var now = (inspector.LevelIndex, EditInspector.IsModified, inspector.GemCount, controller.BoardWidthOpened, controller.BoardHeightOpened, level.isHard, chosen);
        if (now == shown) return;
        shown = now;
        title.Text = $"LEVEL {inspector.LevelIndex / LevelLoader.PhasePerLevel + 1}, PHASE {inspector.LevelIndex % LevelLoader.PhasePerLevel + 1}";
        file.Text = $"{inspector.LevelIndex + 1}.json";
        state.Text = EditInspector.IsModified ? "Not saved" : "Saved";
        stateGround.Color = EditInspector.IsModified ? Color.Of(Kit.Pink) : Kit.Done;
        (width.Text, height.Text) = ($"{controller.BoardWidthOpened}", $"{controller.BoardHeightOpened}");
        var (count, extra) = (inspector.GemCount, inspector.GemCount % 3);
        karts.Text = $"{count} {(count == 1 ? "kart" : "karts")}{(extra == 0 ? "" : $": {3 - extra} missing")}";
        hard.SetQuietly(level.isHard);
        for (var i = 0; i < colors.Length; i++) colors[i].Color = Color.White.Fade((chosen >> i & 1) == 1 ? 1 : 0.25f);
    }
}
