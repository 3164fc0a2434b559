namespace KestromModule.PexoConsent;

/// <summary>Asks a last time: the player has to type a word.</summary>
public sealed class AccountDeletionConfirmPopup : AccountDeletionPopupBase
{
    /// <summary>Letters from A to Z in every language, as the field takes no others.</summary>
    const string Word = "DELETE";

    TextInput inputField = null!;
    PushButton agreeBtn = null!;
    Label confirmAnswer = null!;

    public event Action? OnDidClickAgree, OnDidClickClose;

    public static Node Build() => Build<AccountDeletionConfirmPopup>("Are you sure?", 700, popup =>
    [
        Kit.Text("Type this word to delete\nyour account for good:").At(0, -178),
        popup.confirmAnswer = Kit.Bold("", 54, Kit.Wrong).At(0, -274),
        popup.inputField = Kit.Input(limit: Word.Length).At(0, -376),
        popup.agreeBtn = Kit.MainButton("DELETE", popup.Agree, Tone.Sky).At(0, -552),
    ]);

    protected override void WhenCreated()
    {
        confirmAnswer.Text = Word;
        inputField.Accepts = char.IsAsciiLetter;
        inputField.Changed += _ => Check();
        // A key pressed too soon must not delete anything.
        inputField.Submitted += _ => inputField.StartTyping();
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        inputField.StartTyping();
        Check();
    }

    void Check() => agreeBtn.IsInteractable = inputField.Text == confirmAnswer.Text;

    void Agree()
    {
        ButtonFeedback.Play();
        OnDidClickAgree?.Invoke();
    }

    public override void Cancel() => OnDidClickClose?.Invoke();
}
