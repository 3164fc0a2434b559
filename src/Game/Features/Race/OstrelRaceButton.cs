using Tessaro;
using Utility;

namespace Fennoway.Game;

/// The way to the race, at the side of the map: how the player stands in it, and how long it takes.
public sealed class OstrelRaceButton : SideBarIcon
{
    Label rankTMP = null!;
    Node kart = null!, chest = null!;

    public OstrelRaceGainHandler gainHandler { get; private set; } = null!;
    public OstrelRaceTimer Timer { get; private set; } = null!;

    public override bool CanShow => OstrelRaceManager.IsAvailable;

    /// 116 by 152: the time hangs below.
    public static OstrelRaceButton Build() => Kit.Box(116, 152).Add<OstrelRaceButton>(race =>
    {
        race.kart = Kit.Box(0, 0,
            Kit.Art("flag", 0.78f, Shade.Near).Turned(-10).At(22, 12),
            Kit.Art("kart-up", 0.96f, Shade.Near, KartColors.Of(ColorIndex.Red)).At(-14, -4));
        race.chest = Kit.Chest(1, scale: 0.74f);
        race.chest.Add<ScaleBounce>(bounce => (bounce.triggeredOnEnable, bounce.loopDuration) = (true, 2));
        var icon = Kit.Box(0, 0, race.kart, race.chest);
        var button = Kit.SideButton("-", race.OnClickBanner, icon.At(0, 22)).At(0, 14);
        race.rankTMP = button.Label!;
        race.rankTMP.Size = 33;
        race.gainHandler = OstrelRaceGainHandler.Build(icon, race.rankTMP);
        race.Holds(button, race.Timer = OstrelRaceTimer.BuildSmall().At(0, -57), race.gainHandler);
        race.Show("-");
    });

    /// A place in the race, or "-" without one.
    public void Show(string rank) => Show(rank, canOpen: false);
    /// There is something to collect.
    public void ShowOpen(string text) => Show(text, canOpen: true);

    void Show(string text, bool canOpen) => (rankTMP.Text, kart.Active, chest.Active) = (text, !canOpen, canOpen);

    public void OnClickBanner() => ButtonFeedback.Play();
}
