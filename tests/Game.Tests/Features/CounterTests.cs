using System.Numerics;
using HeartSystem;
using KestromModule.Core;
using KestromModule.Ombrel;
using Pexmora.Promotion;

namespace Fennoway.Tests.Game;

public class CounterTests
{
    sealed class Receiver(Node counter) : IRewardGainable
    {
        public readonly List<RewardInfo> Arrived = [];
        public Vector3 GetEndPosition(RewardInfo reward) => counter.Position;
        public void OnArrived(RewardInfo reward) => Arrived.Add(reward);
    }

    static T Show<T>(PlayingApp app, T view) where T : Component
    {
        if (app.Root.Get<Canvas>() == null) app.Root.Add<Canvas>();
        app.Root.Holds(view.At(0, -72, Side.Top));
        app.Steps(2);
        return view;
    }

    [Fact]
    public void The_hearts_tell_how_many_and_how_long()
    {
        using var app = new PlayingApp();
        var bar = Show(app, HeartStatusView.Build()).Node.Get<WalletBar>()!;
        Assert.Equal(("5", "Full", false), (bar.Count!.Text, bar.Text, bar.HasPlus));

        HeartManager.Instance.UseHeart(2);
        app.Step(61);
        Assert.Equal(("3", "28:59", true), (bar.Count.Text, bar.Text, bar.HasPlus));
        HeartManager.Instance.AddInfiniteHeartTime(90);
        app.Step(1);
        Assert.Equal(("", "1h 29m", false), (bar.Count.Text, bar.Text, bar.HasPlus));
    }

    [Fact]
    public void The_coins_count_from_what_is_shown_and_lead_to_the_shop()
    {
        using var app = new PlayingApp();
        var coins = Show(app, CoinStatusView.Build());
        var bar = coins.Node.Get<WalletBar>()!;
        coins.OnCoin(150);
        app.Steps(10);
        Assert.InRange(int.Parse(bar.Text), 151, 199);
        app.Until(() => bar.Text == "150", 0.5);
        Assert.Contains(Speaker.Played, voice => voice.Clip == "coin_use");

        PlainPopup.Register("ShopPopup");
        app.Tap(bar.Node);
        app.Until(() => PopupManager.CurrentPopup?.GetName() == "ShopPopup", 2);
    }

    [Fact]
    public void A_reward_flies_to_its_counter_and_lets_go_of_the_screen()
    {
        using var app = new PlayingApp();
        var receiver = new Receiver(Show(app, CoinStatusView.Build()).CoinRoot);
        RewardItemPopup.Show(RewardInfo.Coin(50), receiver);
        app.Until(() => ScreenMultiLock.IsLock, 1);
        app.Until(() => receiver.Arrived.Count == 1, 3);
        Assert.False(ScreenMultiLock.IsLock);
        app.Until(() => PopupManager.CurrentPopup == null, 2);
        Assert.Empty(app.Failures);
    }

    [Theory]
    [InlineData(RewardType.COUNT, 3, "x3")]
    [InlineData(RewardType.TIME, 45, "45m")]
    [InlineData(RewardType.TIME, 60, "1h")]
    [InlineData(RewardType.TIME, 90, "1h 30m")]
    [InlineData(RewardType.TIME, 1440, "1d")]
    [InlineData(RewardType.TIME, 1500, "1d 1h")]
    [InlineData(RewardType.INFINITE, 0, null)]
    public void How_much_a_reward_is(RewardType type, int count, string? text)
    {
        using var app = new PlayingApp();
        var drawer = RewardDrawer.Build();
        drawer.DrawReward(new RewardInfo(type, "readymagnet", count));
        Assert.Equal(text, drawer.Node.Below<Label>()?.Text);
    }

    [Fact]
    public void An_ad_that_fails_leaves_the_screen_open()
    {
        using var app = new PlayingApp();
        app.Steps(10);
        Assert.True(RewardVideoAds.IsAvailableRewardVideoAd);
        Pexmora.Promotion.AdManager.Instance!.OnPrevShow += _ => throw new InvalidOperationException("no ad");
        Assert.Throws<InvalidOperationException>(() => RewardVideoAds.ShowVideoAd("continue_1", _ => { }));
        Assert.False(ScreenLock.IsLock);
    }

    [Fact]
    public void Without_a_network_there_is_no_video()
    {
        using var app = new PlayingApp();
        Device.Info = Device.Info with { Reach = Reach.None };
        List<Video.Result> results = [];
        RewardVideoAds.ShowVideoAd("continue_1", results.Add);
        Assert.Equal([Video.Result.NOT_POSSIBLE_TO_SHOW], results);
        Assert.False(ScreenLock.IsLock);
    }
}
