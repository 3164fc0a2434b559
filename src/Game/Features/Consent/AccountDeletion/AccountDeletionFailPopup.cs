namespace KestromModule.PexoConsent;

/// <summary>The account could not be deleted, or nobody knows.</summary>
public sealed class AccountDeletionFailPopup : AccountDeletionPopupBase
{
    PushButton okBtn = null!;

    public event Action? OnDidClickOk;

    public static Node Build() => Message<AccountDeletionFailPopup>("Not deleted", "Your account is still there.\nPlease try again later.", Staying(),
        popup => popup.okBtn = Kit.MainButton("OK", popup.Cancel));

    /// <summary>Promises nothing.</summary>
    public static Node BuildUnknown() => Message<AccountDeletionFailPopup>("No answer", "We don't know yet if your account\nis deleted. Please try again.", Waiting(),
        popup => popup.okBtn = Kit.MainButton("OK", popup.Cancel));

    static Node Staying() => Kit.Kart(Tessaro.ColorIndex.Red, 2.2f, Shade.High).Holds(Kit.Mark("close", 1.5f, Kit.Red).At(66, -58));
    static Node Waiting() => Kit.Kart(Tessaro.ColorIndex.Red, 2.2f, Shade.High).Holds(Kit.Art("clock", 1.9f, Shade.Near).At(62, -52));

    public override void Cancel() => OnDidClickOk?.Invoke();
}
