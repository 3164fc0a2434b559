using KestromModule.CheatPad;
using Utility;
using Utility.Optimization;

namespace Fennoway.Game;

/// <summary>Memory, frame rate and quality, below the settings of a test build.</summary>
public sealed class SettingPopupCheatObject : Component
{
    const float Width = 600, Border = 16, Height = 3 * Pad.Height + 2 * Pad.Gap + 2 * Border;
    const float Half = (Width - 2 * Border - Pad.Gap) / 2, Column = (Half + Pad.Gap) / 2;

    CheatPadToggle overlayToggle = null!, lowMemoryToggle = null!;
    DropDown qualityDropdown = null!, targetFrameDropdown = null!;
    Label usedMemory = null!, fps = null!;

    sealed class State { public bool activateOverlay; public Node? Overlay; }

    static State My => Run.Get<State>();

    static Node OverlayObject => My.Overlay ??= Resources.Build(nameof(PerformanceOverlay), Scene.Kept.Root)!;

    /// <summary>Hangs below the popup.</summary>
    public static Node Build()
    {
        var root = Kit.Box(Width, 0);
        var cheats = root.Add<SettingPopupCheatObject>();
        root.Add<CheatObject>();
        return root.Holds(Pad.Field(Width, Height, Pad.Ground).At(0, -Height / 2).Holds(cheats.Lines()));
    }

    Node[] Lines() =>
    [
        Value("Memory", usedMemory = Kit.Bold("", 32, Color.White)).At(-Column, Pad.Height + Pad.Gap),
        Value("Frames", fps = Kit.Bold("", 32, Color.White)).At(Column, Pad.Height + Pad.Gap),
        (overlayToggle = CheatPadToggle.Build("Overlay", Half)).At(-Column, 0),
        (lowMemoryToggle = CheatPadToggle.Build("Low memory", Half)).At(Column, 0),
        (qualityDropdown = Pad.Choice(Half)).At(-Column, -Pad.Height - Pad.Gap),
        (targetFrameDropdown = Pad.Choice(Half)).At(Column, -Pad.Height - Pad.Gap),
    ];

    static Node Value(string name, Label value) =>
        Pad.Field(Half, Pad.Height, Pad.Line).Holds(Pad.Text(name, 25, Pad.Quiet).At(18, 0, Side.Left), value.At(50, 0));

    protected override void WhenCreated()
    {
        qualityDropdown.Options.AddRange(Enum.GetNames<QualitySettingHelper.Levels>());
        targetFrameDropdown.Options.AddRange(["30 frames", "60 frames"]);
        overlayToggle.Changed += OnToggle;
        lowMemoryToggle.Changed += OnToggleLowMemory;
        qualityDropdown.Chosen += OnChangedQuality;
        targetFrameDropdown.Chosen += OnChangedTargetFrame;
    }

    protected override void WhenEnabled()
    {
        overlayToggle.SetQuietly(My.activateOverlay);
        lowMemoryToggle.SetQuietly(QualitySettingHelper.IsLowFPSDevice);
        qualityDropdown.Value = (int)QualitySettingHelper.CurrentLevel;
        targetFrameDropdown.Value = Frame.Rate == 30 ? 0 : 1;
        usedMemory.Text = $"{Profile.UsedMemory:0}MB";
        fps.Text = $"{MathF.Round(Profile.FPS)}fps";
    }

    static void OnToggle(bool isOn) => OverlayObject.Active = My.activateOverlay = isOn;

    static void OnToggleLowMemory(bool isOn)
    {
        QualitySettingHelper.IsLowFPSDevice = isOn;
        QualitySettingHelper.Initialize();
    }

    static void OnChangedQuality(int level) => QualitySettingHelper.CurrentLevel = (QualitySettingHelper.Levels)level;
    static void OnChangedTargetFrame(int choice) => Frame.Rate = choice == 0 ? 30 : 60;
}
