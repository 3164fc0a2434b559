namespace KestromModule.PexoConsent;

/// Tells that the account's session is over.
public static class SessionExpiredHelper
{
    public static Task Show() => Task.CompletedTask;
}
