using Tessaro;

namespace Popups;

/// <summary>One racer of the banner: their kart, and below the road their name and how far they are.</summary>
public sealed class OstrelRacePopupBannerUser : Component
{
    const string Look = "kart-right";

    Label nameText = null!, scoreText = null!;
    Node me = null!, other = null!;
    KartHandler kart = null!;
    int index;

    /// <summary>104 wide, counted from the middle of the road.</summary>
    public static OstrelRacePopupBannerUser Build(int index)
    {
        var user = Kit.Box(104, 0).Add<OstrelRacePopupBannerUser>(own => own.index = index);
        return user.Holds(
            user.kart = RaceKart.Build(Look).Scaled(0.73f),
            user.me = Card(Tone.Own),
            user.other = Card(Tone.Cream),
            user.nameText = Kit.Bold("", 24, Kit.Soft).At(0, -82),
            user.scoreText = Kit.Bold("", 34, room: 88).At(0, -115));
    }

    static Node Card(Tone tone) => Kit.Plate(104, 90, tone, 22, 6, Shade.Near).At(0, -102);

    public void SetName(string name) => nameText.ShowName(name, 24, room: 92);
    public void SetScore(int score, int maxScore) => scoreText.Text = $"{Math.Min(score, maxScore)}/{maxScore}";

    public void SetTheme(bool isMyData, ColorIndex color)
    {
        (me.Active, other.Active) = (isMyData, !isMyData);
        kart.Paint(Look, color);
        kart.HopInTurn(index).Forget();
    }
}
