using System.Numerics;
using Tessaro;

namespace Popups;

/// <summary>For two seconds after the player has joined: karts roll past in the lanes beside them until the others are found.</summary>
public sealed class OstrelRaceSearchingPopup : BasePopupHandler
{
    const float Lane = 112, Height = 200, Apart = 150, Speed = 520;
    static readonly ColorIndex[] Rivals = RaceKart.Colors[1..];
    static readonly Picture Road = Picture.Painted(RaceRoad.Lanes * Lane, Height, canvas => RaceRoad.PaintLanes(canvas, Lane, Height));

    Node[][] reels = [];

    public override bool CanEscape() => false;

    public static Node Build() => Kit.Popup<OstrelRaceSearchingPopup>("Race", 450, closes: false, parts: popup =>
    [
        Kit.Field(568, Height + 8, Kit.Ink, 29).At(0, -236),
        popup.BuildRoad().At(0, -236),
        Kit.Bold("Looking for racers...", 38, room: 560).At(0, -385),
    ]);

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        CloseInTimeAsync().Forget();
    }

    async Task CloseInTimeAsync()
    {
        await Frame.Delay(2000);
        // One long frame may end the two seconds before it has quite come.
        await PopupManager.UntilStill();
        PopupManager.CloseByName(GetName());
    }

    Node BuildRoad()
    {
        reels = [.. Enumerable.Range(1, RaceRoad.Lanes - 1).Select(BuildReel)];
        var road = Kit.Box(RaceRoad.Lanes * Lane, Height, new Node("Road").Fill().Add<Image>(image => image.Picture = Road));
        road.Add<Mask>(mask => mask.Radius = 25);
        return road.Holds(RaceKart.Build("kart-up").Scaled(0.8f).At(-2 * Lane, -6)).Holds([.. reels.SelectMany(reel => reel)]);
    }

    /// <summary>All colours one below the other, each lane beginning with another.</summary>
    static Node[] BuildReel(int lane) =>
        [.. Rivals.Select((_, i) => Kit.Art("kart-up", 1.3f, Shade.High, KartColors.Of(Rivals[(i + lane) % Rivals.Length])).Node)];

    /// <summary>Whoever has left the road at its upper edge comes back from below.</summary>
    protected override void EachFrame()
    {
        const float round = Apart * (RaceRoad.Lanes - 1);
        for (var lane = 0; lane < reels.Length; lane++)
        {
            var way = Speed * (float)Frame.Time * (1 + 0.12f * lane) + lane * 61;
            for (var i = 0; i < reels[lane].Length; i++) reels[lane][i].Anchored = new Vector2((lane - 1) * Lane, (way + i * Apart) % round - round / 2);
        }
    }
}
