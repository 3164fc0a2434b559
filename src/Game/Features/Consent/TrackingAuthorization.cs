using KestromPlatform.Core;

namespace KestromModule.PexoConsent;

/// <summary>Stands in for the phone's own service that lets the player say once, for good, whether the game may follow them through other apps.
/// Only Apple's phones have it.</summary>
public static class TrackingAuthorization
{
    const string Key = "TrackingAuthorization";

    sealed class State { public Action<AuthorizationStatus>? RequestDone; }

    public static event Action<AuthorizationStatus> OnAuthorizationRequestDone
    {
        add => Run.Get<State>().RequestDone += value;
        remove => Run.Get<State>().RequestDone -= value;
    }

    public static AuthorizationStatus Status => (AuthorizationStatus)SettingsStore.GetInt(Key);

    public static void Request()
    {
        if (ApplicationUtil.IsRuntimeIOS) RequestAsync().Forget();
        else Log.Plain("This device does not ask for tracking");
    }

    static async Task RequestAsync()
    {
        if (Status == AuthorizationStatus.NOT_DETERMINED)
        {
            var isAllowed = await TrackingPanel.AskAsync(PlatformContext.ConfigurationTable.appname);
            SettingsStore.SetInt(Key, (int)(isAllowed ? AuthorizationStatus.AUTHORIZED : AuthorizationStatus.DENIED));
            SettingsStore.Save();
        }
        Run.Get<State>().RequestDone?.Invoke(Status);
    }
}
