using System.Collections;
using System.Globalization;
using KestromModule.CheatPad;
using KestromModule.TimeUtility;

namespace KestromModule.CheatPadTimeUtilityExtension;

/// <summary>The game's clock, and buttons that move it.</summary>
public sealed class TimeUtilityCheatView : Component
{
    const int Hour = 60, Day = 24 * Hour;
    static readonly (string Name, int Minutes)[] Jumps = [("1 min", 1), ("10 min", 10), ("1 hour", Hour), ("1 day", Day)];

    sealed class State { public readonly List<ITimeCheatListener> Listeners = []; }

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

    /// <summary>Who has to know when the clock has jumped.</summary>
    public static List<ITimeCheatListener> Listeners => Run.Get<State>().Listeners;

    protected override void WhenEnabled() => StartRoutine(UpdateEverySecond());
    protected override void WhenDisabled() => StopRoutines();

    IEnumerator UpdateEverySecond()
    {
        while (true)
        {
            UpdateDateText();
            yield return Frame.Delay(1000);
        }
    }

    public void UpdateDateText()
    {
        var time = TimeZoneInfo.ConvertTimeFromUtc(ServerTime.Instance.GetClientTime(), Clock.Zone);
        dateText.Text = time.ToString("yyyy-MM-dd ddd HH:mm:ss", CultureInfo.CurrentCulture);
    }

    public void OnClickJumpTime(int minutes)
    {
        ClientTime.JumpSec = (int)Math.Clamp(ClientTime.JumpSec + minutes * 60L, int.MinValue, int.MaxValue);
        foreach (var listener in Listeners) listener.OnChangeTime();
        UpdateDateText();
    }

    public void OnClickJumpTimeOnInput()
    {
        if (int.TryParse(jumpMinutesInput.Text, CultureInfo.InvariantCulture, out var minutes)) OnClickJumpTime(minutes);
    }

    public void OnClickReset()
    {
        ClientTime.JumpSec = 0;
        foreach (var listener in Listeners) listener.OnResetTime();
        UpdateDateText();
    }
}
