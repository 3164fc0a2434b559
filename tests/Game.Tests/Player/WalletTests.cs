using KestromPlatform.Store;
using Record;
using Wallet = Record.Wallet;

namespace Fennoway.Tests.Game;

public class WalletTests
{
    static int Coins => Wallet.GetItemCount(Item.Coin);

    [Fact]
    public void It_is_there_again_after_a_restart_and_after_a_kill()
    {
        using var folder = new TestFolder();
        using (new PlayingApp(folder.Path))
        {
            Wallet.Gain(Item.Coin, 50);
            Assert.True(Wallet.Use(Item.Coin, 20));
            RewardManager.GainRewards([RewardInfo.PlayUndo(3), RewardInfo.ReadyMagnet(1)], "levelreward");
            using var killed = folder.Snapshot();
            using (new PlayingApp(killed.Path)) AssertOwned();
        }
        using (new PlayingApp(folder.Path)) AssertOwned();

        static void AssertOwned() => Assert.Equal((230, 5, 3, 1),
            (Coins, Wallet.GetItemCount(Item.Heart), Wallet.GetItemCount(Item.PlayUndo), Wallet.GetItemCount(Item.ReadyMagnet)));
    }

    [Fact]
    public void Without_a_wallet_nothing_is_there_and_nothing_changes()
    {
        using var app = new TestApp();
        Wallet.Gain(Item.Coin, 50);
        Assert.Equal((0, false), (Coins, Wallet.Use(Item.Coin, 1)));
        Assert.All(app.Failures, line => Assert.Equal("Wallet.current is null", line));
    }

    [Theory]
    [InlineData(200, 500, 700, "a gain")]
    [InlineData(200, -500, 0, "a negative gain empties, it does not make unlimited")]
    [InlineData(int.MaxValue - 10, 500, int.MaxValue - 1, "too many do not make unlimited")]
    [InlineData(InventoryItem.Infinite, 500, InventoryItem.Infinite, "who owns it for good goes on to")]
    [InlineData(-1, -500, -1, "that is the other way to say so")]
    public void A_number_never_becomes_unlimited_by_reckoning(int owned, int gained, int then, string because)
    {
        using var app = new PlayingApp();
        Owned.LoadFromJson($"""["coin",{owned}]""");
        Owned.Gain("coin", gained);
        Assert.True(Coins == then, because);
    }

    [Fact]
    public void Using_takes_what_there_is_and_tells_what_changed()
    {
        using var app = new PlayingApp();
        List<(string, int)> changes = [];
        Owned.itemChangedCallback += (item, change) => changes.Add((item.id, change));
        Assert.True(Owned.Use("coin", 500));
        Assert.False(Owned.Use("coin"));
        Assert.False(Owned.Use("gem"));
        Assert.Equal([("coin", -500)], changes);
        Assert.Equal("Wallet Error : Use of non-existing item [gem]", Assert.Single(app.Failures));
    }

    [Theory]
    [InlineData("""["coin",150,"gem",3,"heart"]""", 150, "Wallet.Load ItemID Not Found : gem")]
    [InlineData("""["coin",3000000000,5,5]""", int.MaxValue - 1, null)]
    [InlineData("""{"coin":150}""", 200, "Error loading wallet_inventory")]
    [InlineData("""["coin",15""", 200, "Error loading wallet_inventory")]
    [InlineData("""["\ud83d",3,"coin",150]""", 150, "Wallet.Load ItemID Not Found : \"\\ud83d\"")]
    public void A_damaged_text_costs_only_what_it_does_not_say(string text, int coins, string? warning)
    {
        using var app = new PlayingApp();
        app.Lines.Clear();
        Owned.LoadFromJson(text);
        Assert.Equal((coins, 5), (Coins, Wallet.GetItemCount(Item.Heart)));
        Assert.Equal(warning, app.Lines.Find(line => line.Kind == LogKind.Warning).Text);
        Assert.DoesNotContain("gem", Owned.ToJson());
    }

    [Fact]
    public void What_is_owned_once_is_sold_once_and_can_be_given_back()
    {
        using var app = new PlayingApp();
        var noAds = TobrinInstance.Instance!.GetShopItemByProductID("com.fennoway.game.adsfree")!;
        Assert.True(noAds.IsSellable);
        RewardManager.WalletGainAllRewardFrom(noAds, "iap");
        Assert.Equal((false, true), (noAds.IsSellable, Owned.hasNonConsumable));
        Owned.Refund(noAds);
        Assert.True(noAds.IsSellable);
        Assert.Equal("$ 4.99", noAds.GetPriceString());
    }

    [Theory]
    [InlineData("Watch@Video.Show", "Watch", "Video", "Show")]
    [InlineData("Watch.Show", "", "", "Show")]
    public void An_action_is_read_from_the_product_id(string productId, string button, string target, string method)
    {
        using var host = new TestHost();
        var item = new ShopItem { type = ItemType.Action2Item, productId = productId };
        Assert.Equal((button, target, method), (item.GetBuyButtonName(), item.GetActionTarget(), item.GetActionMethod()));
        Assert.Equal("buy", new ShopItem { productId = productId }.GetActionMethod());
    }

    [Fact]
    public void Only_boosters_have_a_price()
    {
        Assert.Equal(60, Wallet.GetItemPrice(Item.PlayShuffle));
        Assert.Throws<ArgumentOutOfRangeException>(() => Wallet.GetItemPrice(Item.Coin));
    }

    sealed record Shop(params StoreProduct[] Products) : IStoreController
    {
        public IReadOnlyList<StoreProduct> products => Products;
        public void InitiatePurchase(StoreProduct product) { }
    }

    [Fact]
    public void Prices_come_from_the_store_and_outlive_it()
    {
        using var folder = new TestFolder();
        using (new PlayingApp(folder.Path))
        {
            Assert.Equal("$ 1.99", PriceOf("coin150"));
            Assert.False(IAPHelper.UpdateServerPrices(new Shop(
                new("coin150", "a", "₩2,500", 2500, "KRW"), new("coin750", "b", "Rp 15.000", 15000, "IDR"), new("unheard", "c", "$1", 1, "USD"))));
        }
        using (new PlayingApp(folder.Path)) Assert.Equal(("₩2,500", "IDR 15000"), (PriceOf("coin150"), PriceOf("coin750")));

        static string PriceOf(string id) => TobrinInstance.Instance!.GetShopItemByID(id)!.GetPriceString();
    }

    [Fact]
    public void A_subscription_costs_what_its_only_child_costs()
    {
        using var app = new PlayingApp();
        PlatformContext.ConfigurationTable.storeType = PlatformContext.StoreType.AmazonStore;
        var parent = new ShopItem { id = "pass", productId = "p", productType = ProductType.Subscription };
        TobrinInstance.Instance!.shopItems = [parent, new ShopItem { id = "month", productId = "m", parentId = "pass" }];
        var shop = new Shop(new StoreProduct("pass", "p", "$0", 0, "USD"), new StoreProduct("month", "m", "$5", 5, "USD"));
        Assert.True(IAPHelper.UpdateServerPrices(shop));
        Assert.Equal(("$5", "month"), (parent.GetPriceString(), AmazonStoreSupport.GetChildShopItem("p")?.id));

        TobrinInstance.Instance.shopItems = [.. TobrinInstance.Instance.shopItems, new ShopItem { id = "year", productId = "y", parentId = "pass" }];
        Assert.True(IAPHelper.UpdateServerPrices(shop));
        Assert.Equal("$0", parent.GetPriceString());
        Assert.Throws<InvalidOperationException>(() => AmazonStoreSupport.GetChildShopItem("p"));
    }
}
