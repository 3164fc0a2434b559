using HeartSystem;
using KestromModule.Ombrel;
using Popups;
using Record;

namespace Fennoway.Tests.Game;

public sealed class WinstreakTests
{
    static WinstreakManager Streak => WinstreakManager.Instance;
    static int Coins => Wallet.GetItemCount(Item.Coin);

    static PopupTable AtLevel(int level, bool knowsOfIt)
    {
        var app = new PopupTable();
        PlayerInfo.HighestClearedLevelIndex = level - 2;
        BasePopupHandler.SetHaveEverSeen(nameof(WinstreakOpenPopup), knowsOfIt);
        return app;
    }

    /// <summary>Before the next level, in a hurry: they press PLAY while the tyre still rolls. Whether a free slot comes along.</summary>
    static bool LookAtRoad(PopupTable app)
    {
        var answer = PopupManager.ShowAsync("ReadyPopup", 99);
        app.Until(() => !PopupManager.IsChanging);
        app.Click("PLAY");
        var ready = (ReadyPopupResult)app.Await(answer)!;
        Assert.Equal(Streak.CurrentWinStreak, Streak.LastShownProgress);
        return ready.selectedBoosters.Length > 0;
    }

    [Theory]
    [InlineData(7, true, 0)]
    [InlineData(8, false, 0)]
    [InlineData(8, true, 1)]
    public void Nothing_counts_before_level_8_or_before_the_player_knows_of_it(int level, bool knowsOfIt, int counted)
    {
        using var app = AtLevel(level, knowsOfIt);
        Streak.AddWinStreak();
        Assert.Equal(counted, Streak.CurrentWinStreak);
    }

    [Fact]
    public void Ten_levels_in_a_row_pay_at_their_steps_and_a_lost_one_starts_again()
    {
        using var app = AtLevel(20, knowsOfIt: true);
        for (var wins = 1; wins <= 11; wins++)
        {
            var before = Coins;
            Streak.AddWinStreak();
            var isSlotFree = LookAtRoad(app);
            Assert.Equal(Math.Min(wins, 10), Streak.CurrentWinStreak);
            Assert.Equal(wins switch { 5 => 50, 7 => 100, _ => 0 }, Coins - before);
            Assert.Equal(wins >= 3, HeartManager.Instance.IsInfiniteHeart());
            Assert.Equal(wins >= 10, isSlotFree);
        }
        Streak.FailWinStreak();
        Assert.Equal((0, 10), (Streak.CurrentWinStreak, Streak.LastShownProgress));
        Assert.False(LookAtRoad(app));
        Assert.Empty(app.Failures);
    }

    [Fact]
    public void Only_the_last_of_several_wins_is_seen_and_pays()
    {
        using var app = AtLevel(20, knowsOfIt: true);
        for (var wins = 0; wins < 4; wins++) Streak.AddWinStreak();
        LookAtRoad(app);
        Assert.False(HeartManager.Instance.IsInfiniteHeart());
    }
}
