namespace KestromModule.PexoConsent;

/// <summary>Tells that the account's session is over. The game ends after it.</summary>
public static class SessionExpiredHelper
{
    public static async Task Show()
    {
        using var noTouch = new ScreenMultiLock();
        var root = Resources.Build("SessionExpired/SessionExpiredRoot", Scene.Kept.Root)!;
        try { await root.Get<SessionExpiredRootPopup>()!.Show(); }
        finally { root.DestroyNow(); }
    }
}
