using Tessaro;

namespace Fennoway.Game;

// Things to own and to win. They keep their shape everywhere: in a bar, on the wheel, on the road, as a gain.
public static partial class Kit
{
    public static Image Coin(float scale = 1, Shadow? shadow = null) => Art("coin", scale, shadow);

    /// <summary>The game's name, always at the same place of the screen: it stands still when one page follows the other.</summary>
    public static Image Logo() => Art("logo", 0.83f, new Shadow(7, 14, 8, Color.Of("#1E3A346E"))).At(0, -326, Side.Top);

    /// <summary>Kinds: "", "-broken", "-lost", "-unlimited".</summary>
    public static Image Heart(float scale = 1, string kind = "", Shadow? shadow = null) => Art("heart" + kind, scale, shadow ?? Shade.Near);

    /// <summary>How many hearts, written on one.</summary>
    public static Plaque HeartWithCount(string count, float scale = 1) =>
        Worded(Heart(scale), Bright(count, 31 * scale, "#7F0F33").At(0, 4 * scale));

    public static Image Kart(ColorIndex color, float scale = 1, Shadow? shadow = null) => Art("kart", scale, shadow, KartColors.Of(color));

    public static Plaque Medal(int rank, float scale = 1)
    {
        var tone = MedalTone(rank);
        return Worded(Art("medal", scale, Shade.Near, tone.Values()), Bright($"{rank}", 32 * scale, tone.Line).At(0, -12 * scale));
    }

    public static Tone MedalTone(int rank) => rank == 1 ? Tone.Gold : rank == 2 ? Tone.Silver : Tone.Bronze;

    /// <summary>The race's chest for a rank.</summary>
    public static Image Chest(int rank, bool open = false, float scale = 1, Shadow? shadow = null) =>
        Art(open ? "chest-open" : "chest", scale, shadow ?? Shade.Near, ChestTone(rank).Values());

    static Tone ChestTone(int rank) => rank == 1 ? Tone.PurpleChest : rank == 2 ? Tone.BlueChest : Tone.GreenChest;

    /// <summary>Without a colour: the badge of those who have no team.</summary>
    public static Image TeamBadge(ColorIndex? color, float scale = 1) => Art("team-badge", scale, null, TeamColors(color));

    public static (string Name, string Value)[] TeamColors(ColorIndex? color) => color is { } own ? KartColors.Of(own) :
        [("hi", "#E6EAF5"), ("base", "#CDD5E8"), ("dark", "#B6C0DA"), ("line", "#8D97B5"), ("mark", "#8D97B5"), ("markPath", "")];

    /// <summary>What is lost by leaving a level, on a card of 278 by 268.</summary>
    public static Node LostHeart() => Field(278, 268).Named("Heart").Holds(
        Heart(1.97f, "-broken").At(0, 30),
        Bold("1 heart", 34, room: 250).At(0, -90));

    public static Plaque LostStreak()
    {
        var count = Count("", 1.25f).At(51, 78);
        var card = Field(278, 268).Named("Win Streak").Holds(
            Art("tyre", 1.45f, Shade.Near).Turned(-20).At(0, 30),
            Bold("Win streak", 34, room: 250).At(0, -90),
            count);
        return card.Node.Add<Plaque>(own => (own.Ground, own.Label) = (card, count.Label));
    }

    /// <summary>Offered, or bought: then the word is crossed out, and ticked off.</summary>
    public static Node NoAds(float scale = 1, bool isBought = false)
    {
        var sign = Box(0, 0,
            Art("ads", scale, Shade.Near).At(-4 * scale, 0),
            Bold("AD", 46 * scale, room: 72 * scale).At(-4 * scale, 3 * scale));
        if (isBought)
            sign.Holds(Field(92 * scale, 13 * scale, Color.White, 6.5f * scale).At(-4 * scale, 3 * scale).Turned(32)
                .Holds(Field(86 * scale, 7 * scale, Color.Of(Red), 3.5f * scale)));
        return sign.Holds((isBought ? Mark("check", 0.86f * scale) : Mark("close", 0.86f * scale, Red)).At(38 * scale, -22 * scale));
    }

    /// <summary>One picture for each of the shop's packs, 0 to 5; every next one is clearly more.</summary>
    public static Node CoinPile(int pack, float scale = 1)
    {
        var pile = Box(0, 0);
        foreach (var (name, x, y, size, angle) in Piles[pack])
        {
            var tone = name == "chest-open" ? Tone.PurpleChest.Values() : [];
            pile.Holds(Art(name, size * scale, Shade.Near, tone).Turned(angle).At(x * scale, y * scale));
        }
        return pile;
    }

    static readonly (string Name, float X, float Y, float Scale, float Angle)[][] Piles =
    [
        [("coin", -22, 12, 0.86f, 14), ("coin", 22, 6, 0.86f, -10), ("coin", -2, -18, 0.96f, 0)],
        [("coin-stack", -24, 8, 1.05f, 0), ("coin-stack", 26, -2, 1.05f, 0), ("coin", 0, -28, 0.72f, 8)],
        [("coin-stack", -2, 16, 1.15f, 0), ("coin-stack", -42, -2, 1.05f, 0), ("coin-stack", 38, -2, 1.05f, 0),
            ("coin", -12, -30, 0.74f, 8), ("coin", 24, -32, 0.66f, -12)],
        [("crate", 0, 0, 1, 0)],
        [("chest-open", 0, 1, 0.94f, 0)],
        [("coin-stack", -50, -6, 1.05f, 0), ("coin-stack", 52, -6, 1.05f, 0), ("chest-open", 0, 2, 0.92f, 0),
            ("coin", -46, -32, 0.62f, 10), ("coin", 47, -33, 0.62f, -10), ("coin", -14, -40, 0.5f, -6), ("coin", 18, -40, 0.5f, 6)],
    ];
}
