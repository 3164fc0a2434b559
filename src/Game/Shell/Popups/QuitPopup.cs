namespace Popups;

/// <summary>Asks whether the player really wants to go. Answers true when they do.</summary>
public sealed class QuitPopup : BasePopupHandler
{
    public static Node Build() => Kit.Message<QuitPopup>("Exit Game?", "Do you really want to exit?",
        popup => [Kit.Button("Exit", Tone.Sky, popup.OnClickOk, size: 48)]);

    public void OnClickOk() => PopupManager.Close(true);
}
