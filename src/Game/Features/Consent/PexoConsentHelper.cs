namespace KestromModule.PexoConsent;

/// Asks for what the player has to agree to before the game starts.
public static class PexoConsentHelper
{
    /// The terms of service. Over at once when there is nothing to ask.
    public static Task BeginAsync() => WhenOver(Begin);
    /// What ads may know of them.
    public static Task BeginCmpAsync() => PexoConsentBehaviour.Instance.BeginCmp();
    /// Whether they may be tracked across apps.
    public static Task BeginATTAsync() => WhenOver(BeginATT);
    /// They may change their mind about ads.
    public static Task ShowOptOutAdsSettingAsync() => PexoConsentBehaviour.Instance.ShowOptOutAdsSetting(null);

    public static async Task BeginAllAsync()
    {
        await BeginAsync();
        await BeginCmpAsync();
        await BeginATTAsync();
    }

    public static void Begin(Action? callback) => PexoConsentBehaviour.Instance.Begin(callback);
    public static void BeginATT(Action? callback) => PexoConsentBehaviour.Instance.BeginATT(callback);
    public static void ShowOptOutAdsSetting(Action? callback) => PexoConsentBehaviour.Instance.ShowOptOutAdsSetting(callback).Forget();

    static async Task WhenOver(Action<Action> begin)
    {
        var isOver = false;
        begin(() => isOver = true);
        if (!isOver) await Frame.Until(() => isOver);
    }
}
