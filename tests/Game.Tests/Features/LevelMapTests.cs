using HeartSystem;
using KestromModule.Core;
using Popups;
using Record;
using Tessaro;

namespace Fennoway.Tests.Game;

public class LevelMapTests
{
    /// <summary>The map by itself, for a player who has cleared so many levels and saw their kart on one of them.</summary>
    static LevelMap Open(TestApp app, int cleared, int lastShown)
    {
        LevelLoader.Initialize();
        PlayerInfo.HighestClearedLevelIndex = cleared - 1;
        var map = LevelMap.Build();
        app.Root.Holds(map);
        map.LastShownIndex = lastShown;
        return map;
    }

    static KartHandler Kart(LevelMap map) => map.Node.Below<KartHandler>()!;
    static string Standing(LevelMap map) => Kart(map).Node.Above<LevelMapItem>()!.Node.Below<Label>()!.Text;
    static IEnumerable<string> Shown<T>(LevelMap map) where T : class, IColliderTouch =>
        map.Node.AllBelow<LevelMapItem>().Where(item => item.Node.Below<T>() != null).Select(item => item.Node.Below<Label>()!.Text);

    [Theory]
    [InlineData(0, 0, "1")]
    [InlineData(8, 8, "9")]
    [InlineData(null, null, null)]
    public void Without_a_new_level_the_kart_waits_on_the_next_one_or_the_last(int? clearedLevels, int? lastShownIndex, string? expected)
    {
        using var app = new PlayingApp();
        LevelLoader.Initialize();
        var all = LevelLoader.LevelSettings!.maxLevel;
        var (cleared, lastShown, level) = (clearedLevels ?? all, lastShownIndex ?? all - 1, expected ?? $"{all}");
        var map = Open(app, cleared, lastShown);
        Assert.True(map.OnEnter().IsCompletedSuccessfully);

        Assert.Equal((level, cleared, false), (Standing(map), map.LastShownIndex, map.NeedClearAnimation));
        Assert.Equal(cleared == all, map.Node.AllBelow<Image>().Exists(image => image.Node.Name == "trophy"));
        map.OnLeave();
        Assert.Empty(map.Node.AllBelow<LevelMapItem>());
        Assert.Empty(app.Failures);
    }

    [Fact]
    public void The_kart_drives_to_a_new_level_and_takes_the_hearts_on_its_way()
    {
        using var app = new PlayingApp();
        var map = Open(app, cleared: 9, lastShown: 8);
        var arrival = map.OnEnter();
        app.Step(1.7);
        Assert.Equal(("9", true, false), (Standing(map), ScreenMultiLock.IsLock, HeartManager.Instance.IsInfiniteHeart()));

        app.Until(() => HeartManager.Instance.IsInfiniteHeart());
        Assert.Equal(8, map.LastShownIndex);
        app.Await(arrival);
        Assert.Equal(("10", 9, false), (Standing(map), map.LastShownIndex, ScreenMultiLock.IsLock));
        app.Steps(300);
        Assert.InRange(HeartManager.Instance.GetInfiniteHeartTimer()!.Span.TotalMinutes, 29, 30);
        Assert.Empty(app.Failures);
    }

    [Fact]
    public void Coins_lie_before_every_further_tenth_level_and_are_paid_once()
    {
        using var app = new PlayingApp();
        var before = Wallet.GetItemCount(Item.Coin);
        var map = Open(app, cleared: 19, lastShown: 18);
        app.Await(map.OnEnter());
        app.Steps(300);
        Assert.Equal(before + LevelMapRewardCoinItem.CoinCount, Wallet.GetItemCount(Item.Coin));
        Assert.Empty(Shown<LevelMapRewardCoinItem>(map));

        map.OnLeave();
        app.Await(map.OnEnter());
        Assert.Empty(Shown<LevelMapRewardCoinItem>(map));
    }

    [Fact]
    public void Karts_of_a_race_that_is_shown_over_the_map_take_nothing_from_it()
    {
        using var app = new PlayingApp();
        var before = Wallet.GetItemCount(Item.Coin);
        var map = Open(app, cleared: 18, lastShown: 18);
        app.Await(map.OnEnter());
        var racer = OstrelRaceProgressPopupRacer.Build(lane: 0);
        app.Root.Holds(racer);
        racer.Node.Position = map.Node.Below<LevelMapRewardCoinItem>()!.Node.Position;
        app.Steps(60);
        Assert.Equal(before, Wallet.GetItemCount(Item.Coin));
    }

    [Theory]
    [InlineData(9, "hearts")]
    [InlineData(19, "coins")]
    public void A_game_that_is_killed_during_the_drive_shows_it_again_and_has_paid_already(int cleared, string gift)
    {
        using var folder = new TestFolder();
        var paid = (Coins: 0, Hearts: default(string?));
        TestFolder killed;
        using (var app = new PlayingApp(folder.Path))
        {
            var before = Owned();
            _ = Open(app, cleared, lastShown: cleared - 1).OnEnter();
            app.Until(() => Owned() != before);
            (paid, killed) = (Owned(), folder.Snapshot());
        }
        using (killed)
        using (var app = new PlayingApp(killed.Path))
        {
            Assert.Equal(cleared - 1, SettingsStore.GetInt("LastShownIndex"));
            var map = Open(app, cleared, lastShown: cleared - 1);
            app.Await(map.OnEnter());
            Assert.Equal((paid, cleared), (Owned(), map.LastShownIndex));
            Assert.True(gift == "coins" == (paid.Hearts == null));
        }

        static (int, string?) Owned() => (Wallet.GetItemCount(Item.Coin), HeartManager.Instance.GetInfiniteHeartTimer()?.DestTimeString);
    }

    [Fact]
    public void A_kart_that_jumps_ahead_in_a_long_frame_leaves_nothing_behind()
    {
        using var app = new PlayingApp();
        var before = Wallet.GetItemCount(Item.Coin);
        var arrival = Open(app, cleared: 19, lastShown: 18).OnEnter();
        app.Step(1.81);
        app.Step(2);
        app.Await(arrival);
        Assert.Equal(before + LevelMapRewardCoinItem.CoinCount, Wallet.GetItemCount(Item.Coin));
    }

    [Fact]
    public void A_map_that_is_left_during_the_drive_lets_go_and_shows_it_again()
    {
        using var app = new PlayingApp();
        var map = Open(app, cleared: 5, lastShown: 4);
        var arrival = map.OnEnter();
        app.Steps(130);
        map.OnLeave();
        app.Await(arrival);
        Assert.Equal((4, false), (map.LastShownIndex, ScreenMultiLock.IsLock));

        app.Await(map.OnEnter());
        Assert.Equal(("6", 5), (Standing(map), map.LastShownIndex));
        Assert.Empty(app.Failures);
    }

    [Fact]
    public void The_kart_stays_on_its_level_while_the_player_looks_around()
    {
        using var app = new PlayingApp();
        var map = Open(app, cleared: 30, lastShown: 30);
        _ = map.OnEnter();
        for (var i = 0; i < 4; i++) app.Drag(map.Node, new(0, -600), rests: true);
        Assert.Null(map.Node.Below<KartHandler>());
        Assert.DoesNotContain(map.Node.AllBelow<LevelMapItem>(), item => item.Node.Below<Label>()!.Text == "31");

        for (var i = 0; i < 4; i++) app.Drag(map.Node, new(0, 600), rests: true);
        Assert.Equal("31", Standing(map));
    }
}
