using KestromPlatform.Diagnostics;
using KestromPlatform.Thessil;

namespace KestromModule.PexoConsent;

/// <summary>Asks twice whether the account shall be deleted, and tells how it went.</summary>
public static class AccountDeletionHelper
{
    /// <summary>Whether the player wants it.</summary>
    public static async Task<bool> Show()
    {
        using var noTouch = new ScreenMultiLock();
        var root = AccountDeletionRootPopup.Instantiate();
        try { return await root.Show(); }
        finally { root.Node.DestroyNow(); }
    }

    public static async Task ShowFailPopup(ErrorReason reason)
    {
        Debugger.Verbose($"The account was not deleted: {reason.reason}");
        using var noTouch = new ScreenMultiLock();
        var root = AccountDeletionRootPopup.Instantiate();
        try { await root.ShowFailPopup(isKnown: reason != ThessilHelper.DeletionUnknown); }
        finally { root.Node.DestroyNow(); }
    }

    /// <summary>It stays, as the game ends with it.</summary>
    public static Task ShowCompleteAndQuitPopup()
    {
        ScreenMultiLock.Lock();
        return AccountDeletionRootPopup.Instantiate().ShowCompletePopup();
    }
}
