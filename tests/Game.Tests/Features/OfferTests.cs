using HeartSystem;
using KestromModule.Ombrel;
using Pexmora.Promotion;
using Popups;
using Record;

namespace Fennoway.Tests.Game;

/// <summary>What a player is offered when hearts or boosters run out.</summary>
public sealed class OfferTests
{
    static PopupTable With(int hearts, int coins)
    {
        var app = new PopupTable();
        HeartManager.Instance.UseHeart(HeartManager.MAX_HEART - hearts);
        Wallet.Use(Item.Coin, Wallet.GetItemCount(Item.Coin));
        Wallet.Gain(Item.Coin, coins);
        return app;
    }

    [Fact]
    public void All_missing_hearts_cost_15_coins_each()
    {
        using var app = With(hearts: 2, coins: 45);
        var closed = app.Open(nameof(HeartStorePopup));
        app.Click("45");
        app.Await(closed);
        Assert.Equal((5, 0), (HeartManager.Instance.GetCurrentHeartCount(), Wallet.GetItemCount(Item.Coin)));
    }

    [Fact]
    public void A_heart_that_comes_meanwhile_makes_the_refill_cheaper()
    {
        using var app = With(hearts: 2, coins: 45);
        app.Open(nameof(HeartStorePopup));
        app.Step(HeartManager.HEART_CHARGE_MINUTE * 60);
        app.Click("30");
        Assert.Equal((5, 15), (HeartManager.Instance.GetCurrentHeartCount(), Wallet.GetItemCount(Item.Coin)));
    }

    [Fact]
    public void Offers_come_when_unlimited_hearts_end_before_the_players_eyes()
    {
        using var app = With(hearts: 2, coins: 45);
        HeartManager.Instance.AddInfiniteHeartTime(1);
        app.Open(nameof(HeartStorePopup));
        Assert.DoesNotContain(app.Popup.Node.AllBelow<PushButton>(), button => button.Text == "45");
        app.Step(60);
        app.Step();
        app.Click("45");
        Assert.Equal(5, HeartManager.Instance.GetCurrentHeartCount());
    }

    [Fact]
    public void Without_the_coins_the_shop_opens_and_nothing_is_taken()
    {
        using var app = With(hearts: 2, coins: 44);
        app.Open(nameof(HeartStorePopup));
        app.Click("45");
        Assert.Equal("ShopPopup", PopupManager.CurrentPopup!.GetName());
        Assert.Equal((2, 44), (HeartManager.Instance.GetCurrentHeartCount(), Wallet.GetItemCount(Item.Coin)));
    }

    [Theory]
    [InlineData("watched", 3, "")]
    [InlineData("left", 2, "HeartStorePopup")]
    [InlineData("none there", 2, "NoAdsPopup")]
    [InlineData("left late", 3, "")]
    [InlineData("not shown", 2, "NoConnectionPopup")]
    public void A_video_brings_one_heart(string video, int hearts, string popup)
    {
        using var app = With(hearts: 2, coins: 0);
        app.Open(nameof(HeartStorePopup));
        if (video == "none there") AdManager.Instance!.VideoInst!.Destroy();
        if (video == "not shown") AdKit.House.Film = null;
        app.Tap(app.Popup.Node.AllBelow<PushButton>().Single(button => button.Text == "FREE"));
        if (video.StartsWith("watched") || video.StartsWith("left")) Watch(app, video);
        app.Rest();
        Assert.Equal(hearts, HeartManager.Instance.GetCurrentHeartCount());
        Assert.Equal(popup, PopupManager.CurrentPopup?.GetName() ?? "");
        Assert.False(Speaker.IsPaused);
    }

    static void Watch(PopupTable app, string video)
    {
        app.Steps(video == "watched" ? 16 * 60 : 6 * 60);
        var film = Scene.Kept.Root.Below<HouseFilm>()!;
        app.Tap(film.Node.AllBelow<PushButton>().Single(button => button.Node.Name == "close"));
        app.Steps(20);
        if (video == "watched") return;
        if (video == "left late") app.Step(25);
        Assert.Equal(video == "left", film.Node.AllBelow<Label>().Any(label => label.Text.Contains("won't get the reward")));
        app.Tap(film.Node.AllBelow<PushButton>().Single(button => button.Text == "Leave"));
    }

    [Theory]
    [InlineData(Item.ReadyMagnet, 180)]
    [InlineData(Item.ReadyExtraSlot, 540)]
    [InlineData(Item.PlayUndo, 120)]
    [InlineData(Item.PlayReturn, 360)]
    [InlineData(Item.PlayShuffle, 60)]
    public void A_new_booster_comes_three_times_for_free_and_later_for_coins(Item item, int price)
    {
        using var app = With(hearts: 5, coins: price);
        var closed = app.Open(nameof(BoosterItemPopup), new BoosterItemPopup.BoosterItemInfo { item = item, isFree = true });
        app.Click("OK");
        app.Await(closed);
        Assert.Equal((3, price), (Wallet.GetItemCount(item), Wallet.GetItemCount(Item.Coin)));

        closed = app.Open(nameof(BoosterItemPopup), new BoosterItemPopup.BoosterItemInfo { item = item });
        app.Click($"{price}");
        app.Await(closed);
        Assert.Equal((6, 0), (Wallet.GetItemCount(item), Wallet.GetItemCount(Item.Coin)));
    }
}
