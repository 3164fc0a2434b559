namespace KestromModule.PexoConsent;

/// <summary>Asks for what the player has to agree to before the game starts.</summary>
public static class PexoConsentHelper
{
    /// <summary>The terms of service. Over at once when there is nothing to ask.</summary>
    public static Task BeginAsync() => WhenOver(Begin);
    /// <summary>What ads may know of them.</summary>
    public static Task BeginCmpAsync() => PexoConsentBehaviour.Instance.BeginCmp();
    /// <summary>Whether they may be tracked across apps.</summary>
    public static Task BeginATTAsync() => WhenOver(BeginATT);
    /// <summary>They may change their mind about ads.</summary>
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
