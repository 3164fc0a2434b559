using System.Numerics;
using KestromPlatform.Ostrel;

namespace Popups;

// Its looks: an invitation, the race in small, a chest to collect, or crossed flags.
public sealed partial class OstrelRacePopupBanner
{
    const float Width = 688, Height = 254, Hidden = -300;

    Node? root;
    Node bg = null!;
    RaceTraffic traffic = null!;
    Image chestImage = null!;
    Node raceFinish = null!, raceOver = null!;

    OstrelRacePopupBannerInfo raceStart = null!;
    OstrelRacePopupBannerProgress raceProgress = null!;

    /// <summary>Stands on the lower edge of what holds it. Where: the name of that place for the collectors.</summary>
    public static OstrelRacePopupBanner Build(string where)
    {
        var banner = Kit.Box(0, 0).At(0, 0, Side.Bottom).Add<OstrelRacePopupBanner>(own => own.where = where);
        banner.Node.Add<FitsScreen>(fits => fits.Width = Width + 8);
        return banner;
    }

    /// <summary>Only for who gets to see it, so that it doesn't hold up the popup above it.</summary>
    void Furnish()
    {
        root = Kit.Box(Width, Height,
            bg = BuildGround().At(0, -20),
            raceStart = OstrelRacePopupBannerInfo.Build("Zoomara awaits you!", "Start", OnClickStart).At(0, -64),
            raceProgress = OstrelRacePopupBannerProgress.Build().At(0, 50),
            raceFinish = BuildFinish(),
            raceOver = BuildOver());
        root.Pivot = Side.Bottom;
        HideAll();
        Node.Holds(root);
    }

    Image BuildGround()
    {
        traffic = RaceTraffic.Build(652);
        var window = Kit.Box(652, 120, traffic);
        window.Add<Mask>(mask => mask.Radius = 24);
        return Kit.Plate(Width, Height + 40, Tone.Cream, 44, 10, Shade.Panel).Holds(Kit.Field(660, 128, Kit.Ink, 28).At(0, 70), window.At(0, 70));
    }

    Node BuildFinish()
    {
        chestImage = Kit.Chest(1, scale: 1.5f).At(0, 72);
        return Kit.Box(0, 0, Kit.Rays(150).At(0, 70), chestImage, OstrelRacePopupBannerInfo.Build("Congratulations!", "CLAIM", OnClickClaim).At(0, -64));
    }

    /// <summary>Two flags, crossed.</summary>
    static Node BuildOver()
    {
        var (left, right) = (Kit.Art("flag", 1.35f, Shade.High).Turned(24), Kit.Art("flag", 1.35f, Shade.High).Turned(-24));
        left.Node.LocalScale = new Vector3(-1, 1, 1);
        return Kit.Box(0, 0, left.At(-34, 84), right.At(34, 84), OstrelRacePopupBannerInfo.Build("The race is over!").At(0, -64));
    }

    public void HideAll()
    {
        foreach (var part in new[] { bg, raceStart, raceProgress, raceFinish, raceOver }) part.Active = false;
        Tween.Kill(root!);
        root!.Anchored = new Vector2(0, Hidden);
    }

    public void ShowStart() => Show(raceStart);

    public void ShowProgress(LeaderboardData race)
    {
        raceProgress.SetData(race);
        Show(raceProgress);
    }

    public void ShowOver() => Show(raceOver);

    public void ShowFinish(int rank)
    {
        chestImage.Picture = Kit.Chest(rank).Picture;
        Show(raceFinish);
    }

    /// <summary>What is seen already stays where it is.</summary>
    void Show(Node look)
    {
        if (look.Active) return;
        HideAll();
        bg.Active = look.Active = true;
        traffic.Show(look == raceStart.Node);
        ShowBannerTween();
    }

    /// <summary>While its popup shrinks away.</summary>
    public void Leave() => root?.MoveYTo(Hidden, 0.12f, Ease.InQuad);

    void ShowBannerTween() => root!.MoveYTo(0, 0.35f).With(Ease.OutBack, over: 1);
}
