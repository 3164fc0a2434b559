using KestromModule.Ombrel;

namespace Popups;

/// Leads who does not like the game to those who can make it better.
public sealed class SendUsFeedbackPopup : BasePopupHandler
{
    public static Task AskAsync() => PopupManager.QueueAsync(nameof(SendUsFeedbackPopup));

    public static Node Build() => Kit.Message<SendUsFeedbackPopup>("Help us", "Tell us what would make\nthe game better for you!",
        popup => [Kit.MainButton("WRITE", popup.OnClickYes)], Picture());

    static Node Picture() => Kit.Field(190, 190, Color.Of(Tone.Blue.Top), 95).Holds(Kit.Sign("pencil", 3, hole: Tone.Blue.Top));

    public void OnClickYes()
    {
        ButtonFeedback.Play();
        SettingPopup.ShowHelpDesk();
        PopupManager.CloseByName(GetName());
    }
}
