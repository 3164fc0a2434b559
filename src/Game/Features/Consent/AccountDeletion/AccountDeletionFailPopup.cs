namespace KestromModule.PexoConsent;

/// The account could not be deleted.
public sealed class AccountDeletionFailPopup : AccountDeletionPopupBase
{
    PushButton okBtn = null!;

    public event Action? OnDidClickOk;

    public static Node Build() => Message<AccountDeletionFailPopup>("Not deleted", "Your account is still there.\nPlease try again later.", Staying(),
        popup => popup.okBtn = Kit.MainButton("OK", popup.Cancel));

    static Node Staying() => Kit.Kart(Tessaro.ColorIndex.Red, 2.2f, Shade.High).Holds(Kit.Mark("close", 1.5f, Kit.Red).At(66, -58));

    public override void Cancel() => OnDidClickOk?.Invoke();
}
