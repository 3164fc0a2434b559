namespace KestromModule.PexoConsent;

/// <summary>Says goodbye. The game ends after it.</summary>
public sealed class AccountDeletionCompletePopup : AccountDeletionPopupBase
{
    PushButton okBtn = null!;

    public event Action? OnDidClickOk;

    public static Node Build() => Message<AccountDeletionCompletePopup>("Goodbye!", "Your account is deleted.\nThank you for playing!", Leaving(),
        popup => popup.okBtn = Kit.MainButton("OK", popup.Cancel));

    /// <summary>The player's kart drives away.</summary>
    static Node Leaving() => Kit.Box(0, 0,
        Kit.Art("smoke", 0.5f).At(-52, -84), Kit.Art("smoke", 0.78f).At(36, -76), Kit.Art("smoke", 0.66f).At(-14, -62),
        Kit.Art("kart-up", 1.85f, Shade.High, KartColors.Of(Tessaro.ColorIndex.Red)).At(0, 30));

    public override void Cancel() => OnDidClickOk?.Invoke();
}
