using KestromPlatform.Ostrel;
using KestromPlatform.OstrelRace.Template;
using SkiaSharp;

namespace Popups;

/// The race from the side, as it stands: the first at the right, and the finish line before or behind them.
public sealed class OstrelRacePopupBannerProgress : Component
{
    const float Step = 108;

    Node goalLine = null!;

    public IReadOnlyList<OstrelRacePopupBannerUser> bannerUserList { get; private set; } = [];

    public static OstrelRacePopupBannerProgress Build()
    {
        var progress = Kit.Box(0, 0).Add<OstrelRacePopupBannerProgress>();
        progress.bannerUserList = [.. Enumerable.Range(0, 5).Select(i => OstrelRacePopupBannerUser.Build(i).At((1.5f - i) * Step, 0))];
        progress.goalLine = new Node("Goal") { Extent = Goal.Size }.At(2.5f * Step, -4);
        progress.goalLine.Add<Image>(image => image.Picture = Goal);
        return progress.Holds(progress.goalLine).Holds([.. progress.bannerUserList.Select(user => user.Node)]);
    }

    /// In the order of their ranks; who has reached the goal stands beyond the line.
    public void SetData(LeaderboardData race)
    {
        var (racers, goal) = (race.itemDatas, OstrelRaceHelper.MaxScore);
        var (first, last) = (1.5f * Step, 2.5f * Step);
        var goalX = last;
        for (var i = 0; i < bannerUserList.Count; i++)
        {
            var user = bannerUserList[i];
            user.Node.Active = i < racers.Count;
            if (i >= racers.Count) continue;
            user.SetName(racers[i].Name ?? "");
            user.SetScore(racers[i].Score, goal);
            user.SetTheme(OstrelRaceDataHelper.IsMyItemData(racers[i]));
            var place = first - Step * i;
            var hasFinished = racers[i].Score >= goal;
            user.At(hasFinished ? place + Step : place, 0);
            if (hasFinished) goalX = place;
        }
        goalLine.At(goalX, -4);
    }

    static readonly Picture Goal = Picture.Painted(36, 108, canvas =>
    {
        canvas.RotateDegrees(90);
        canvas.Translate(0, -36);
        RaceRoad.PaintChequers(canvas, 0, 108, 12, 3);
    });
}
