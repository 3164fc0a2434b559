namespace Popups;

// Its looks: the prizes, what there is to say, and one button, or a ring of dots in its place.
public sealed partial class OstrelRaceEnterPopup
{
    RacePodium podium = null!;
    Label description1 = null!;
    Node buffering = null!;
    PushButton confirmButton = null!;
    Action? confirm;
    bool connecting;

    public static Node Build() => Kit.Popup<OstrelRaceEnterPopup>("Race", 900, popup =>
    [
        Kit.Field(576, 438, Kit.Ink, 29).At(0, -345),
        (popup.podium = RacePodium.Build()).At(0, -345),
        popup.description1 = Kit.Bold("", 34, room: 580).At(0, -636),
        popup.confirmButton = Kit.MainButton("", () => popup.confirm?.Invoke()).At(0, -776),
        popup.buffering = Kit.Waiting(1.7f).At(0, -772),
    ]);

    void ShowOpen() => ShowStart(LocalizationHelper.GetString("Beat 10 levels faster than others and get amazing rewards!"));

    void ShowRestart() => ShowStart(Race.FinishedRank is > 0 and < 4
        ? LocalizationHelper.Format("Well done! You finished {0}! Keep playing to join another race!", OstrelRaceManager.PlaceName(Race.FinishedRank))
        : LocalizationHelper.GetString("The race is over! Keep playing to join another race!"));

    void ShowStart(string text) => Show(text, "Start", OnClickStartButton, isOpen: true);

    void ShowClose()
    {
        Show(LocalizationHelper.GetString("The Zoomara has ended!"), "Continue", OnClickClose, isOpen: false);
        Race.EndedLog();
    }

    void Show(string text, string button, Action onClick, bool isOpen)
    {
        (description1.Text, confirmButton.Text, confirm) = (text, LocalizationHelper.GetString(button), onClick);
        podium.Show(isOpen);
    }

    void ShowConnecting(bool connect) => (connecting, confirmButton.Node.Active, buffering.Active) = (connect, !connect, connect);
}
