using System.Numerics;
using KestromPlatform.Lumeth.Template;
using Pages.Tab;
using Utility;

namespace Pages;

// What the page is built of: three tabs beside each other, their buttons below, and above them what the player owns.
public sealed partial class MainPage
{
    const int Order = -9000;

    public static Node Build()
    {
        var root = new Node(nameof(MainPage)).Fill();
        root.Add<MainPage>().Furnish();
        return root;
    }

    void Furnish()
    {
        canvas = Node.Add<Canvas>(own => own.Order = Order);
        Node.Add<EarlyPress>();
        coinStatusView = CoinStatusView.Build();
        heartStatusView = HeartStatusView.Build();
        Node.Holds(
            BuildTabs(),
            heartStatusView.At(148, -72, Side.UpperLeft),
            coinStatusView.At(428, -72, Side.UpperLeft),
            Kit.Tool("gear", OnClickSetting).At(-68, -72, Side.UpperRight),
            BuildCheatLevel().At(0, -160, Side.Top));
    }

    Node BuildTabs()
    {
        var strip = new Node("Tabs") { Pivot = Vector2.Zero }.At(0, 0, Side.LowerLeft).Holds(
            ShopTab.Build(), BuildHome(), LeaderboardTab.Build());
        var buttons = new Node("Tab Buttons").At(0, 0, Side.Bottom).Holds(
            MainPageTabButton.Build(MainPageTabType.Shop, "kiosk").At(-240, 61),
            MainPageTabButton.Build(MainPageTabType.Home, "house").At(0, 61),
            MainPageTabButton.Build(MainPageTabType.Leaderboard, "trophy").At(240, 61));
        buttons.Add<FitsScreen>(fits => fits.Width = 716);
        var bar = Kit.Plate(744, 170, Tone.Blue, 34, 8, new Shadow(0, -5, 6, Color.Of("#1E3A3450")));
        bar.Slices = (44, 0, 44, 0);
        (bar.Node.AnchorMin, bar.Node.AnchorMax, bar.Node.Extent, bar.Node.Anchored) = (Side.LowerLeft, Side.LowerRight, new Vector2(24, 170), new Vector2(0, 51));
        var swiper = new Node("Tab Swiper").Fill().Holds(strip, bar, buttons);
        tabSwiper = swiper.Add<MainTabSwiper>(own => (own.tabParent, own.tabButtonParent) = (strip, buttons));
        return swiper;
    }

    Node BuildHome()
    {
        levelMap = LevelMap.Build();
        Breeze.Over(levelMap.Ground);
        playButtonBg = Kit.MainButton("", OnClickPlay);
        hardBadge = Kit.HardBadge();
        hardBadge.Active = false;
        var flare = new Node("Flare").Add<Particles>(p => Kit.Sparks(p, 16));
        flare.PlaysAtOnce = false;
        playButtonBg.Holds(hardBadge, flare);
        PlayButtonHandler = playButtonBg.Node.Add<PlayButtonHandler>(handler => (handler.ButtonRoot, handler.buttonFlare) = (playButtonBg, flare));
        playButton = playButtonBg.Node.Add<Animator>(own => own.Enabled = false).Has("Play", WakeUp);
        bannerHandlers = [BuildBanners(DailySpinButton.Build(), OstrelRaceButton.Build()), BuildBanners(RemoveAdsBundleBanner.Build())];
        var home = new Node(nameof(HomeTab));
        home.Add<HomeTab>();
        return home.Holds(levelMap, Swelling.Around(playButtonBg).At(0, 234, Side.Bottom), bannerHandlers[0].At(76, -170, Side.UpperLeft), bannerHandlers[1].At(-76, -170, Side.UpperRight));
    }

    Sequence WakeUp() => new Sequence(playButtonBg)
        .Append(playButtonBg.Node.ScaleTo(Awake, 0.15f))
        .Append(playButtonBg.Node.ScaleTo(1, 0.15f, Ease.InOutSine));

    /// <summary>One below the other, those that are there.</summary>
    static BannerHandler BuildBanners(params SideBarIcon[] icons)
    {
        var column = Kit.Box(116, 700, [.. icons.Select(icon => icon.Node)]);
        column.Pivot = Side.Top;
        column.Add<VerticalLayout>(layout => (layout.Spacing, layout.Align) = (24, Side.Top));
        return column.Add<BannerHandler>(handler => handler.sideBarIcons = icons);
    }

    CheatObject BuildCheatLevel()
    {
        cheatInputField = Kit.Input(150, 72, 32);
        cheatButton = Kit.Button("Level", Tone.Grey, null, 130, 64);
        var caption = Kit.Bold("", 28, room: 200);
        dataSetDropdown = Kit.Field(220, 64).Holds(caption).Node.Add<DropDown>(own => own.Caption = caption);
        return Kit.Row(540, 72, 12, cheatInputField, cheatButton, dataSetDropdown).Add<CheatObject>();
    }
}
