using KestromPlatform.Diagnostics;

namespace KestromModule.PexoConsent;

/// Asks whether the account shall be deleted, and tells how it went. There are no accounts yet.
public static class AccountDeletionHelper
{
    public static Task<bool> Show() => Task.FromResult(false);
    public static Task ShowCompleteAndQuitPopup() => Task.CompletedTask;
    public static Task ShowFailPopup(ErrorReason reason) => Task.CompletedTask;
}
