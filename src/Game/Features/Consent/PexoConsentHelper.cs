namespace KestromModule.PexoConsent;

/// Asks for what the player has to agree to before the game starts.
public static class PexoConsentHelper
{
    /// The terms of service. Over at once when there is nothing to ask.
    public static async Task BeginAsync()
    {
        var isOver = false;
        PexoConsentBehaviour.Instance.Begin(() => isOver = true);
        if (!isOver) await Frame.Until(() => isOver);
    }

    /// What ads may know of him. There is nothing to ask yet.
    public static Task BeginCmpAsync() => Task.CompletedTask;
    /// Whether he may be tracked across apps. There is nothing to ask yet.
    public static Task BeginATTAsync() => Task.CompletedTask;
}
