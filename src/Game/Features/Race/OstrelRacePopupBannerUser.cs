using Tessaro;

namespace Popups;

/// One racer of the banner: his kart, and below the road his name and how far he is.
public sealed class OstrelRacePopupBannerUser : Component
{
    static readonly ColorIndex[] Karts = [ColorIndex.Blue, ColorIndex.Green, ColorIndex.Purple, ColorIndex.Orange, ColorIndex.Yellow];

    Label nameText = null!, scoreText = null!;
    Node[] me = [], other = [];
    int index;

    /// 104 wide, counted from the middle of the road.
    public static OstrelRacePopupBannerUser Build(int index)
    {
        var user = Kit.Box(104, 0).Add<OstrelRacePopupBannerUser>(own => own.index = index);
        user.me = [Kart(ColorIndex.Red), Card(Tone.Own)];
        user.other = [Kart(Karts[index]), Card(Tone.Cream)];
        return user.Holds(user.me).Holds(user.other).Holds(
            user.nameText = Kit.Bold("", 24, Kit.Soft).At(0, -82),
            user.scoreText = Kit.Bold("", 34, room: 88).At(0, -115));
    }

    static Node Kart(ColorIndex color) => RaceKart.Build("kart-right", color).Scaled(0.73f);
    static Node Card(Tone tone) => Kit.Plate(104, 90, tone, 22, 6, Shade.Near).At(0, -102);

    public void SetName(string name) => nameText.ShowName(name, 24, room: 92);
    public void SetScore(int score, int maxScore) => scoreText.Text = $"{Math.Min(score, maxScore)}/{maxScore}";

    public void SetTheme(bool isMyData)
    {
        foreach (var part in me) part.Active = isMyData;
        foreach (var part in other) part.Active = !isMyData;
        foreach (var kart in Node.AllBelow<KartHandler>()) kart.HopInTurn(index).Forget();
    }
}
