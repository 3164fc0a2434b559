namespace Fennoway.Game;

/// The race against other players. There is none yet.
public sealed class OstrelRaceManager : Singleton<OstrelRaceManager>
{
    public static bool IsAvailable => false;
    public static bool HaveEverSeenEnterPopup => SettingsStore.GetInt("HAVE_EVER_SEEN_OstrelRaceEnterPopup_KEY") == 1;

    public Task Initialize() => Task.CompletedTask;
    /// A level was cleared.
    public Task Submit() => Task.CompletedTask;
}
