using KestromPlatform.OstrelRace.Template;

namespace Fennoway.Game;

/// The race against other players. There is none yet.
public sealed class OstrelRaceManager : Singleton<OstrelRaceManager>
{
    /// What the last look at the race has found.
    public static OstrelRaceData? Data => OstrelRaceHelper.LatestData;

    public static bool IsAvailable => false;
    public static bool HaveEverSeenEnterPopup => BasePopupHandler.HaveEverSeen("OstrelRaceEnterPopup");

    public Task Initialize() => Task.CompletedTask;
    /// A level was cleared.
    public Task Submit() => Task.CompletedTask;
}
