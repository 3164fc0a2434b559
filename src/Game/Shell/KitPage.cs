using System.Numerics;
using KestromModule.HotKeyView;
using Pages;

namespace Fennoway.Game;

/// <summary>Every piece of the interface once, with its states: to look at, and to try under a finger.</summary>
public sealed class KitPage : PageHandler
{
    const float Width = 1320, Height = 1850;

    Node sheet = null!;

    public static Node Build()
    {
        var page = new Node().Fill();
        page.Add<Image>(ground => ground.Color = Color.Of("#C3DBFB"));
        var sheet = Kit.Box(Width, Height, [.. Buttons(), .. Bars(), .. Boosters(), .. Things(), .. Frames(), .. Settings(), .. Hints()]);
        page.Add<KitPage>(kit => kit.sheet = sheet);
        return page.Holds(sheet);
    }

    /// <summary>Built when it is asked for, beside the game's own pages.</summary>
    [GlobalHotKey("The kit of the interface, and back", KeyCode.F2)]
    public static void Open()
    {
        // They would stay, over a page that doesn't know them.
        PopupManager.CloseAllImmediate();
        if (Scene.First<KitPage>(withInactive: true) == null && Scene.First<PageParent>() is { } pages)
        {
            var page = Resources.Build(nameof(KitPage))!;
            (page.Name, page.Active) = (nameof(KitPage), false);
            pages.Holds(page);
            PageManager.Add(page.Name, page.Get<KitPage>()!);
        }
        PageManager.Change(PageManager.CurrentPage is KitPage ? nameof(MainPage) : nameof(KitPage));
    }

    protected override void WhenDestroyed() => PageManager.Remove(nameof(KitPage));

    protected override void WhenEnabled() => sheet.LocalScale = new Vector3(Screen.Size.X / Width);

    protected override void WhenStarted()
    {
        foreach (var title in Node.AllBelow<PopupTitleHolder>()) title.SetTheme(ThemeHelper.Themes[Enum.Parse<ThemeType>(title.Node.Name)]);
    }

    static Label Head(string text, float x, float y) => Kit.Bold(text, 22, Kit.Soft, align: TextAlign.Left).At(x, -y, Side.UpperLeft);

    static T Put<T>(T part, float x, float y) where T : Component => part.At(x, -y, Side.UpperLeft);
    static Node Put(Node part, float x, float y) => part.At(x, -y, Side.UpperLeft);

    static IEnumerable<Node> Each<T>(T[] all, Func<T, int, Node> show) => all.Select(show);

    static Node[] Buttons() =>
    [
        Head("main action: go on, pay, hard level, not yet", 30, 30),
        .. Each([(Tone.Yellow, "PLAY"), (Tone.Green, "BUY"), (Tone.Red, "LEVEL 14"), (Tone.Grey, "START")],
            (b, i) => Put(Kit.MainButton(b.Item2, null, b.Item1, width: 300, size: 56), 186 + i * 316, 122)),
        Head("buttons, and pressed", 30, 228),
        .. Each([(Tone.Yellow, "Go on", null), (Tone.Green, "USD 1.99", null), (Tone.Sky, "Rate us", "star"), (Tone.Grey, "Later", (string?)null)],
            (b, i) => Put(Kit.Button(b.Item2, b.Item1, null, 200, 80, 34, b.Item3), 130 + i * 216, 290)),
        .. Each([(Tone.Yellow, "Go on", null), (Tone.Green, "USD 1.99", null), (Tone.Sky, "Rate us", "star"), (Tone.Grey, "Later", (string?)null)],
            (b, i) => Put(Held(Kit.Button(b.Item2, b.Item1, null, 200, 80, 34, b.Item3)), 130 + i * 216, 388)),
        Head("prices", 900, 228),
        Put(Priced(Kit.CoinOffer("CONTINUE"), "100").Scaled(0.68f), 999, 330),
        Put(Kit.VideoOffer("Watch a video").Scaled(0.68f), 1199, 330),
        Head("tools, and second choices among them", 30, 460),
        .. Each(["gear", "close", "info", "plus", "copy", "leave", "retry", "support", "pencil", "video"],
            (tool, i) => Put(Kit.Tool(tool, null, i < 5 ? Tone.Yellow : Tone.Sky), 64 + i * 84, 520)),
    ];

    static Node[] Bars() =>
    [
        Head("counts and marks", 900, 460),
        Put(Kit.Count("3", 1.25f), 930, 520),
        Put(Kit.Count("-1", 1.25f), 996, 520),
        Put(Kit.Count("2", 1.25f, Tone.Blue.Bottom), 1062, 520),
        Put(Kit.Mark("check", 1.05f), 1132, 520),
        Put(Kit.Mark("plus", 1.05f), 1200, 520),
        Put(Kit.Mark("close", 1.05f, Kit.Red), 1268, 520),
        Head("hearts: timer, full, unlimited; coins", 30, 590),
        Put(Hearts(4, "24:59", true), 162, 646),
        Put(Hearts(5, "Full", false), 420, 646),
        Put(Hearts(null, "29:12", false), 678, 646),
        Put(Coins("1250"), 936, 646),
        Put(Kit.TimeLeft("2 Days"), 1184, 645),
    ];

    static Node[] Boosters() =>
    [
        Head("boosters to start with: owned, chosen, none left, free, locked", 30, 714),
        .. Each([(BoosterState.Owned, "magnet", "Magnet"), (BoosterState.Chosen, "magnet", "Magnet"), (BoosterState.None, "slot", "+1 Slot"),
                (BoosterState.Free, "slot", "+1 Slot"), (BoosterState.Locked, "slot", "+1 Slot")],
            (b, i) =>
            {
                var booster = Kit.Booster(b.Item2, b.Item3, scale: 0.92f);
                booster.Show(b.Item1, b.Item1 == BoosterState.Locked ? 4 : 3);
                return Put(booster, 110 + i * 164, 822);
            }),
        Head("and in a level", 900, 714),
        .. Each(["undo", "return", "shuffle"], (icon, i) =>
        {
            var button = Kit.BoosterWithCount(icon, null, out var count);
            count.Text = $"{3 - i}";
            return Put(button, 960 + i * 140, 820);
        }),
    ];

    static Node[] Things() =>
    [
        Head("things to own and to see", 30, 944),
        .. Each(["coin", "heart", "heart-broken", "heart-lost", "heart-unlimited", "tyre", "crown", "ticket", "trophy", "skull", "kiosk", "house"],
            (thing, i) => Put(Kit.Art(thing, thing == "tyre" ? 0.86f : 1.12f, Shade.Near), 68 + i * 86, 1002)),
        .. Each([1, 2, 3], (rank, i) => Put(Kit.Medal(rank, 0.9f), 1114 + i * 74, 1004)),
        .. Each([0, 1, 2, 3, 4, 5], (pack, i) => Put(Kit.CoinPile(pack), 100 + i * 176, 1112)),
        .. Each([Tessaro.ColorIndex.Orange, Tessaro.ColorIndex.Green, Tessaro.ColorIndex.Navy, (Tessaro.ColorIndex?)null],
            (color, i) => Put(Kit.TeamBadge(color, 0.9f), 1096 + i * 62, 1112)),
    ];

    static Node[] Frames() =>
    [
        Head("title bars: normal, hard, very hard", 30, 1192),
        .. Each([(ThemeType.Normal, "LEVEL 12"), (ThemeType.Hard, "LEVEL 17"), (ThemeType.VeryHard, "LEVEL 40")], (bar, i) =>
        {
            var title = Kit.TitleBar(bar.Item2, () => { }, 410).Named($"{bar.Item1}");
            return Put(title, 235 + i * 430, 1288);
        }),
        Head("ribbons: reached, hard", 30, 1378),
        Put(Kit.Ribbon("LEVEL CLEAR!", 372, Tone.Green, 0.95f), 216, 1440),
        Put(Kit.Ribbon("HARD LEVEL", 372, Tone.Red, 0.95f), 606, 1440),
        Head("switches", 840, 1378),
        Put(Kit.Choice(["Players", "Teams", "Friends"], 452, 66, 27), 1066, 1430),
        Put(Kit.Choice(["Global", "Local"], 300, 56, 25, Tone.Sky), 1066, 1506),
    ];

    static Node[] Settings()
    {
        var music = Kit.SettingRow("music", "Music", width: 380);
        music.SetQuietly(true);
        var name = Kit.Input(240, 92, 38);
        name.Text = "Jonas";
        var (most, some) = (Kit.Progress(300, 42), Kit.Progress(150, 42, Tone.Yellow));
        (most.Share, most.Text, some.Share) = (0.7f, "7/10", 0.4f);
        return
        [
            Head("row, input, progress, loading", 30, 1504),
            Put(music, 220, 1572),
            Put(Kit.Toggle(), 480, 1572),
            Put(name, 680, 1572),
            Put(most, 970, 1586),
            Put(some, 1212, 1586),
        ];
    }

    static Node[] Hints() =>
    [
        Head("map signs: cleared, now, ahead, hard", 30, 1652),
        .. Each([(Tone.Grey, "8"), (Tone.Green, "9"), (Tone.Light, "10"), (Tone.Red, "11")],
            (sign, i) => Put(Kit.MapSign(sign.Item2, sign.Item1), 96 + i * 144, 1746)),
        Head("tutorial, waiting, offline", 620, 1652),
        Put(Kit.Bubble("Karts come out\nof Garages", 292, 116, 30), 766, 1744),
        Put(Kit.Arrow(), 962, 1744),
        Put(Kit.Finger(), 1050, 1748),
        Put(Kit.Waiting(1.2f), 1154, 1744),
        Put(Kit.Art("offline", 1.2f, Shade.Near), 1252, 1744),
    ];

    static PushButton Priced(PushButton offer, string price)
    {
        offer.Text = price;
        return offer;
    }

    static PushButton Held(PushButton button)
    {
        button.IsHeldDown = true;
        return button;
    }

    static WalletBar Hearts(int? count, string text, bool hasPlus)
    {
        var bar = Kit.Hearts();
        bar.ShowHearts(count, text, hasPlus);
        return bar;
    }

    static WalletBar Coins(string text)
    {
        var bar = Kit.Coins();
        bar.Text = text;
        return bar;
    }
}
