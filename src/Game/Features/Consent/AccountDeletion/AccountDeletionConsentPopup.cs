using Record;

namespace KestromModule.PexoConsent;

/// <summary>Tells what is lost with the account. The player has to tick off both notes.</summary>
public sealed class AccountDeletionConsentPopup : AccountDeletionPopupBase
{
    SlideToggle dataNoticeToggle = null!, subscribeNoticeToggle = null!;
    PushButton agreeBtn = null!;

    public event Action? OnDidClickAgree, OnDidClickClose;

    public static Node Build() => Build<AccountDeletionConsentPopup>("Delete account", 896, popup =>
    [
        Kit.Text("You will lose all of this:").At(0, -150),
        Loss("Levels", Kit.MapSign($"{PlayerInfo.HighestOpenedLevelIndex}", Tone.Green, 0.68f)).At(-194, -276),
        Loss("Coins", Kit.CoinPile(1)).At(0, -276),
        Loss("Boosters", Booster()).At(194, -276),
        popup.dataNoticeToggle = Notice("Nobody can bring it back,\nnot even what I bought.", popup.OnChange).At(0, -436),
        popup.subscribeNoticeToggle = Notice("I end subscriptions myself,\nin the store.", popup.OnChange).At(0, -566),
        popup.agreeBtn = Kit.MainButton("GO ON", popup.Agree, Tone.Sky).At(0, -750),
    ]);

    static Node Loss(string name, Node thing) =>
        Kit.Field(180, 170).Named(name).Holds(thing.At(0, 22), Kit.Bold(name, 28, room: 164).At(0, -60));

    static Node Booster()
    {
        var face = Kit.RoundFace(0.74f);
        return face.Holds(Kit.Icon("shuffle", 1.2f, Tone.Yellow).At(0, 4));
    }

    static SlideToggle Notice(string text, Action<bool> onChange) =>
        Kit.AgreeRow(Kit.Bold(text, 30, room: 400, align: TextAlign.Left), 118, onChange);

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        agreeBtn.IsInteractable = IsReady;
    }

    bool IsReady => dataNoticeToggle.IsOn && subscribeNoticeToggle.IsOn;

    void OnChange(bool isOn)
    {
        ButtonFeedback.Play();
        agreeBtn.IsInteractable = IsReady;
    }

    void Agree()
    {
        ButtonFeedback.Play();
        OnDidClickAgree?.Invoke();
    }

    public override void Cancel() => OnDidClickClose?.Invoke();
}
