namespace Popups;

/// <summary>Leads who does not like the game to those who can make it better.</summary>
public sealed class SendUsFeedbackPopup : BasePopupHandler
{
    public static Task AskAsync() => PopupManager.QueueAsync(nameof(SendUsFeedbackPopup));

    public static Node Build() => Kit.Message<SendUsFeedbackPopup>("Write to us", "Tell us what would make\nthe game better for you!",
        popup => [Kit.MainButton("WRITE", popup.OnClickYes)], Kit.RoundFace(1.72f).Holds(Kit.Icon("pencil", 2.79f, Tone.Yellow).At(0, 7)));

    public void OnClickYes()
    {
        ButtonFeedback.Play();
        SettingPopup.ShowContact();
        PopupManager.CloseByName(GetName());
    }
}
