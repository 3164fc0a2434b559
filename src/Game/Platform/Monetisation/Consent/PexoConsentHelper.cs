namespace KestromModule.PexoConsent;

/// Asks for what the player has to agree to before the game starts. There is nothing to ask yet.
public static class PexoConsentHelper
{
    /// The terms of service.
    public static Task BeginAsync() => Task.CompletedTask;
    /// What ads may know of him.
    public static Task BeginCmpAsync() => Task.CompletedTask;
    /// Whether he may be tracked across apps.
    public static Task BeginATTAsync() => Task.CompletedTask;
}
