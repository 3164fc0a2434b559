using KestromPlatform.Ostrel;
using KestromPlatform.OstrelRace.Template;

namespace Popups;

/// <summary>The race from the side, as it stands: the first at the right, and the finish line before or behind them.</summary>
public sealed class OstrelRacePopupBannerProgress : Component
{
    /// <summary>The outermost karts, two next to each other, one next to the finish line, and the line while nobody is there.</summary>
    const float Edge = 272, Apart = 104, ToLine = 72, LastLine = 300;

    Node goalLine = null!;

    public IReadOnlyList<OstrelRacePopupBannerUser> bannerUserList { get; private set; } = [];

    public static OstrelRacePopupBannerProgress Build()
    {
        var progress = Kit.Box(0, 0).Add<OstrelRacePopupBannerProgress>();
        progress.bannerUserList = [.. Enumerable.Range(0, RaceRoad.Lanes).Select(OstrelRacePopupBannerUser.Build)];
        progress.goalLine = new Node("Goal") { Extent = Goal.Size };
        progress.goalLine.Add<Image>(image => image.Picture = Goal);
        return progress.Holds(progress.goalLine).Holds([.. progress.bannerUserList.Select(user => user.Node)]);
    }

    /// <summary>In the order of their ranks. Each point brings a kart nearer to the line; whoever has reached the goal stands beyond it.</summary>
    public void SetData(LeaderboardData race)
    {
        var (racers, goal) = (race.itemDatas, OstrelRaceHelper.MaxScore);
        var finished = racers.Count(racer => racer.Score >= goal);
        var line = finished == 0 ? LastLine : Edge - Apart * (finished - 1) - ToLine;
        // What the others have before them while they stand one behind the other.
        var way = line - ToLine + Edge - Apart * (racers.Count - finished - 1);
        for (var i = 0; i < bannerUserList.Count; i++)
        {
            var user = bannerUserList[i];
            user.Node.Active = i < racers.Count;
            if (i >= racers.Count) continue;
            var racer = (OstrelRaceItemData)racers[i];
            user.SetName(racer.Name ?? "");
            user.SetScore(racer.Score, goal);
            user.SetTheme(racer.IsMe, RaceKart.ColorOf(racer, racers));
            user.At(racer.Score >= goal ? Edge - Apart * i : Apart * (racers.Count - 1 - i) - Edge + way * racer.Score / goal, 0);
        }
        goalLine.At(line, -4);
    }

    static readonly Picture Goal = Picture.Painted(36, 108, canvas =>
    {
        canvas.RotateDegrees(90);
        canvas.Translate(0, -36);
        RaceRoad.PaintChequers(canvas, 0, 108, 12, 3);
    });
}
