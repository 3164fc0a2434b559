using System.Numerics;

namespace Popups;

// Its looks: the road with five lanes, and what there is to say below it.
public sealed partial class OstrelRaceProgressPopup
{
    Label descriptionTMP = null!;
    OstrelRaceProgressPopupRaceLine[] raceLineList = [];
    Image road = null!, marks = null!;
    Group raceArea = null!;
    Node loadingIndicator = null!, offline = null!;
    Particles confetti = null!;

    OstrelRaceTimer timer = null!;

    public static Node Build()
    {
        var root = Kit.Popup<OstrelRaceProgressPopup>("Race", 1268, width: 688, parts: popup =>
        [
            popup.timer = OstrelRaceTimer.Build().At(0, -149),
            Kit.Field(632, 838, Kit.Ink, 30).At(0, -615),
            (popup.road = RaceRoad.Build()).At(0, -615),
            .. Enumerable.Range(0, RaceRoad.Lanes).Select(lane => Kit.Field(114, 90, Color.Of("#EFE2CC"), 22).At(RaceRoad.XOf(lane), -1089).Node),
            popup.BuildRaceArea().At(0, -615),
            popup.descriptionTMP = Kit.Bold("", 31, room: 600).At(0, -1190),
            popup.loadingIndicator = Kit.Box(0, 0, Kit.Waiting(2.6f, Tone.Blue.Wall)).At(0, -650),
            popup.offline = Kit.Plate(360, 270, Tone.Cream, 40, 9, Shade.Lift).Holds(Kit.Offline(2).At(0, 14)).At(0, -650),
        ]);
        var popup = root.Get<OstrelRaceProgressPopup>()!;
        popup.confetti = new Node("Confetti") { Extent = new Vector2(700, 60) }.At(0, 0, Side.Top).Add<Particles>(Kit.Confetti);
        popup.confetti.PlaysAtOnce = false;
        return root.Holds(popup.confetti);
    }

    Node BuildRaceArea()
    {
        var area = Kit.Box(RaceRoad.Width, RaceRoad.Height);
        raceArea = area.Add<Group>();
        marks = Kit.Field(RaceRoad.Width, RaceRoad.Height);
        raceLineList = [.. Enumerable.Range(0, RaceRoad.Lanes).Select(lane =>
            OstrelRaceProgressPopupRaceLine.Build(lane).At(RaceRoad.XOf(lane), 0))];
        return area.Holds(marks).Holds([.. raceLineList]);
    }

    /// <summary>Where the service answers at once, nobody reads of it.</summary>
    void ShowLoading()
    {
        Show(loadingIndicator, "Loading...");
        descriptionTMP.Color = descriptionTMP.Color.Fade(0);
        descriptionTMP.FadeTo(1, 0.3f, Ease.InQuad);
    }

    void ShowOffline() => Show(offline, "Please check your\ninternet connection.");

    /// <summary>What there is to do is said while there is something.</summary>
    void ShowRace(int goal, bool isOver)
    {
        (marks.Picture, road.Color) = (RaceRoad.Marks(goal), Color.White);
        Show(raceArea.Node, "");
        descriptionTMP.Text = isOver ? "" : LocalizationHelper.Format("Beat {0} levels faster than others\nand get amazing rewards!", goal);
    }

    /// <summary>Somebody gets something: paper falls.</summary>
    void Celebrate() => confetti.Play();

    /// <summary>Over, and nothing won: evening falls, and only the first three and the player keep their colours.</summary>
    void Rest()
    {
        road.ColorTo(Color.Of("#B0B7E8"), 0.6f);
        foreach (var line in raceLineList.Skip(1).Where(line => line.Rank > 3)) line.GiveUp();
    }

    void Describe(string text) => descriptionTMP.Text = LocalizationHelper.GetString(text);

    void Show(Node shown, string text)
    {
        Tween.Kill(raceArea.Node);
        if (shown == raceArea.Node) raceArea.FadeTo(1, 0.2f);
        else raceArea.Alpha = 0;
        (loadingIndicator.Active, offline.Active) = (shown == loadingIndicator, shown == offline);
        if (text != "") Describe(text);
    }
}
