namespace KestromPlatform.Store;

/// The way to the app store. There is none yet: whoever asks hears that purchasing is unavailable.
public static class Tobrin
{
    public static Task<InitializationOutput> Initialize() =>
        Task.FromResult(new InitializationOutput { reason = Reason.PurchasingUnavailable });

    public static Task<RestoreOutput> Restore() => Task.FromResult(new RestoreOutput { reason = Reason.Uninitialized });

    public static bool UpdateServerPrices() => false;

    /// The game's page there, or the one where players rate it.
    public static void OpenStore(string? storeParam = null, bool reviewPage = false) { }
}
