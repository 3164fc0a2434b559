using KestromModule.Core;
using Record;
using Tessaro;

namespace Fennoway.Tests.Game;

public sealed class CoinRewardTests
{
    static string[] Landed => [.. Speaker.Played.Select(voice => voice.Clip).Where(clip => clip == "coin_get")];

    [Fact]
    public void Six_coins_land_one_after_another_and_the_first_lets_the_counter_run()
    {
        using var app = new PlayingApp();
        var counter = CoinStatusView.Build();
        app.Root.Holds(counter);
        Wallet.Gain(Item.Coin, 100);
        var shown = () => counter.Node.Get<WalletBar>()!.Text;

        CoinRewardGroup.Play(counter, 40, app.Root);
        var start = Frame.Time;
        var old = $"{Wallet.GetItemCount(Item.Coin) - 40}";
        Assert.Equal(old, shown());
        app.Until(() => Landed.Length == 1);
        Assert.Equal(1, Frame.Time - start, 0.04);
        Assert.Equal(old, shown());

        app.Until(() => !ScreenMultiLock.IsLock);
        Assert.Equal(1.5, Frame.Time - start, 0.04);
        Assert.Equal(6, Landed.Length);
        app.Until(() => shown() == $"{Wallet.GetItemCount(Item.Coin)}", seconds: 1);
    }

    [Fact]
    public void The_screen_opens_when_the_last_of_two_rewards_has_landed_also_when_its_page_goes()
    {
        using var app = new PlayingApp();
        var counter = CoinStatusView.Build();
        var page = new Node("Page");
        app.Root.Holds(counter, page);
        CoinRewardGroup.Play(counter, 0, app.Root);
        app.Steps(30);
        CoinRewardGroup.Play(counter, 5, page);
        app.Until(() => Landed.Length == 6);
        app.Steps(2);
        Assert.True(ScreenMultiLock.IsLock);
        page.DestroyNow();
        app.Until(() => !ScreenMultiLock.IsLock, seconds: 2);
        Assert.Empty(app.Failures);
    }
}
