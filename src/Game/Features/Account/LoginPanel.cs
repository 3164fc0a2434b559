using Pexmora.Native;
using Tessaro;

namespace KestromPlatform.Thessil;

/// <summary>Stands in for the window in which a player logs in with an account from elsewhere. Whoever tests can be several people.</summary>
sealed class LoginPanel : DeviceSheet
{
    static readonly (string Name, ColorIndex Color)[] People =
        [("Anna", ColorIndex.Red), ("Ben", ColorIndex.Blue), ("Carla", ColorIndex.Yellow), ("Dario", ColorIndex.Green)];

    readonly Answer<string?> answer = new();

    /// <summary>The id of who has logged in. Empty when it failed, none when it was cancelled.</summary>
    public static async Task<string?> AskAsync(string company)
    {
        var panel = Open<LoginPanel>();
        panel.Show(company);
        try { return await panel.answer.Task; }
        finally { panel.FadeAwayAsync().Forget(); }
    }

    void Show(string company)
    {
        var other = Kit.Input(416, 96, 38, 24, LocalizationHelper.GetString("Somebody else"));
        Rise(736,
            Head(Kit.AppIcon(), "Test log-in", LocalizationHelper.Format("In place of {0}", company)).At(0, -96),
            Kit.Box(0, 0, [.. People.Select((person, i) => Person(person.Name, person.Color).At(i % 2 * 292 - 146, -i / 2 * 124).Node)]).At(0, -234),
            other.At(-76, -480),
            Kit.Button("OK", Tone.Green, () => { if (other.Text != "") answer.Set(other.Text); }, 138, 96, 42).At(215, -480),
            Kit.Button("Cancel", Tone.Sky, OnEscape, 276, 96, 38).At(-146, -626),
            Kit.Button("Fail", Tone.Sky, () => answer.Set(""), 276, 96, 38).At(146, -626));
    }

    PushButton Person(string name, ColorIndex color)
    {
        var button = PushButton.Build(name, ButtonShape.Plain(276, 112), Tone.Cream, () => answer.Set(name));
        button.Top.Holds(Kit.Kart(color, 0.92f, Shade.Near).At(-84, 0), Kit.Bold(name, 40, room: 160, align: TextAlign.Left).At(-30, 0));
        return button;
    }

    public override void OnEscape() => answer.Set(null);
}
