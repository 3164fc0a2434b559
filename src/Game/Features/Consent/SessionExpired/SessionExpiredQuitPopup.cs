namespace KestromModule.PexoConsent;

/// <summary>The account is no longer logged in. The game ends after it.</summary>
public sealed class SessionExpiredQuitPopup : AccountDeletionPopupBase
{
    PushButton okBtn = null!;

    public event Action? OnDidClickOk;

    public static Node Build() => Message<SessionExpiredQuitPopup>("Logged out", "To go on, please\nstart the game again.", Ticket(),
        popup => popup.okBtn = Kit.MainButton("CLOSE GAME", popup.Cancel, size: 52));

    static Node Ticket() => Kit.Art("ticket", 2.5f, Shade.Near).Holds(Kit.Art("clock", 1.9f, Shade.Near).At(62, -44));

    public override void Cancel()
    {
        OnDidClickOk?.Invoke();
        App.Quit();
    }
}
