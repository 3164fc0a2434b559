using KestromModule.CheatPad;

namespace KestromModule.CheatPadTimeUtilityExtension;

/// The game's clock, and buttons that move it.
public sealed class TimeUtilityCheatView : Component
{
    const int Hour = 60, Day = 24 * Hour;
    static readonly (string Name, int Minutes)[] Jumps = [("1 min", 1), ("10 min", 10), ("1 hour", Hour), ("1 day", Day)];

    Label dateText = null!;
    CheatPadInputField jumpMinutesInput = null!;

    public static Node Build() => Pad.View<TimeUtilityCheatView>(view =>
    [
        Pad.Field(Pad.Width, 110, Pad.Line).Holds(view.dateText = Kit.Bold("", 44, Color.White, room: Pad.Width - 40)),
        Pad.Head("Forward"),
        Pad.Beside([.. Jumps.Select(jump => Pad.Button($"+{jump.Name}", () => view.OnClickJumpTime(jump.Minutes), Pad.Quarter).Node)]),
        Pad.Head("Back"),
        Pad.Beside([.. Jumps.Select(jump => Pad.Button($"-{jump.Name}", () => view.OnClickJumpTime(-jump.Minutes), Pad.Quarter).Node)]),
        Pad.Head("Minutes of your own"),
        Pad.Beside(
            view.jumpMinutesInput = CheatPadInputField.Build("", Pad.Half),
            Pad.Button("JUMP", view.OnClickJumpTimeOnInput, Pad.Half, Tone.Green)),
        Pad.Head(""),
        Pad.Button("Back to the real time", view.OnClickReset, Pad.Width, Tone.Sky),
    ]);

    public void OnClickJumpTime(int minutes) { }
    public void OnClickJumpTimeOnInput() { }
    public void OnClickReset() { }
}
