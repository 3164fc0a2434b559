using KestromModule.Localization;

namespace Popups;

// Its looks: the prizes, what there is to say, and one button, or a ring of dots in its place.
public sealed partial class OstrelRaceEnterPopup
{
    RacePodium podium = null!;
    Label description1 = null!;
    Node buffering = null!;
    PushButton confirmButton = null!;

    public static Node Build() => Kit.Popup<OstrelRaceEnterPopup>("Race", 900, popup =>
    [
        Kit.Field(576, 438, Kit.Ink, 29).At(0, -345),
        (popup.podium = RacePodium.Build()).At(0, -345),
        popup.description1 = Kit.Bold("", 34, room: 580).At(0, -636),
        popup.confirmButton = Kit.MainButton("").At(0, -776),
        popup.buffering = Kit.Waiting(1.7f).At(0, -772),
    ]);

    /// Open: one can join.
    void Show(string text, string button, bool isOpen = true)
    {
        description1.Text = text;
        confirmButton.Text = LocalizationHelper.GetString(button);
        podium.Show(isOpen);
        ShowConnecting(false);
    }

    public void ShowOpen() => Show(LocalizationHelper.GetString("Beat 10 levels faster than others and get amazing rewards!"), "Start");
    public void ShowClose() => Show(LocalizationHelper.GetString("The Zoomara has ended!"), "Continue", isOpen: false);

    public void ShowRestart(string? place) => Show(place == null
        ? LocalizationHelper.GetString("The race is over! Keep playing to join another race!")
        : LocalizationHelper.Format("Well done! You finished {0}! Keep playing to join another race!", place), "Start");

    public void ShowConnecting(bool connect) => (confirmButton.Node.Active, buffering.Active) = (!connect, connect);
}
