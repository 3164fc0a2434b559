using KestromModule.Ombrel;
using KestromPlatform.OstrelRace.Template;

namespace Popups;

/// Invites to the race.
public sealed partial class OstrelRaceEnterPopup : BasePopupHandler
{
    /// Where: what led the player to it.
    public sealed record Parameter(OstrelRaceData Data, string Where);

    public static Task AskAsync(OstrelRaceData data, string where) =>
        PopupManager.QueueAsync(nameof(OstrelRaceEnterPopup), new Parameter(data, where));
}
