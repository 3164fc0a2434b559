using KestromPlatform.Store;

namespace Fennoway.Tests.Game;

/// <summary>What a store may do that ours does not.</summary>
public sealed class StoreTests
{
    const string Coins = "com.fennoway.game.coin150";

    /// <summary>Brings what a test hands it.</summary>
    sealed class ToldStore : IStoreService, IStoreController, IStoreExtension
    {
        public IStoreListener Listener { get; private set; } = null!;
        public IReadOnlyList<StoreProduct> products { get; private set; } = [];
        public string? Trouble { get; set; }
        public List<StoreProduct> Owned { get; } = [];

        public void Initialize(string storeName, IReadOnlyList<ShopItem> offers, IStoreListener listener)
        {
            Listener = listener;
            products = [.. offers.Select(item => new StoreProduct(item.id, item.productId!, "$1", 1, "USD") { type = item.productType })];
            if (Trouble == null) listener.OnInitialized(this, this);
            else if (Trouble == "throws") throw new InvalidOperationException(Trouble);
            else listener.OnInitializeFailed(Trouble);
        }

        public void InitiatePurchase(StoreProduct product) { }

        public void RestoreTransactions(Action<bool> finished)
        {
            foreach (var product in Owned) Listener.ProcessPurchase(product);
            finished(Trouble == null);
        }

        public PurchaseProcessingResult Bring(string id, string transaction) => Listener.ProcessPurchase(Product(id) with { transactionID = transaction });
        public StoreProduct Product(string id) => products.First(product => product.id == id);
    }

    static TestHost Start(ToldStore store, string? dataFolder = null, Disk? disk = null)
    {
        var app = new TestHost(dataFolder, disk: disk);
        app.Host.StartGame(firstScene: null);
        IAPHelper.Instance.Service = store;
        app.Await(Platform.InitAsync());
        StoreData.Initialize();
        app.Await(StoreSystem.StartDeliveriesAsync());
        app.Steps(20);
        return app;
    }

    static int Count(string item = "coin") => Owned.GetItemCount(item);

    [Fact]
    public void Only_what_was_asked_for_answers_the_request_and_all_else_comes_by_itself()
    {
        var store = new ToldStore();
        using var app = Start(store);
        var before = Count();
        var purchase = Tobrin.Purchase(Coins);
        Assert.Equal(Reason.AlreadyOnProcess, app.Await(Tobrin.Purchase(Coins)).reason);

        store.Bring("coin750", "other");
        store.Listener.OnPurchaseFailed(store.Product("coin750"), "UserCancelled");
        app.Steps(30);
        Assert.Equal((false, before + 750), (purchase.IsCompleted, Count()));

        store.Bring("coin150", "asked");
        var output = app.Await(purchase);
        Assert.Equal((true, "asked", before + 750), (output.ok, output.transactionId, Count()));
        Assert.Equal(["other", "asked"], OnlineServices.Sales.Select(sale => sale.TransactionId));
        Assert.Equal((2, 10, 10f, true), (Platform.TotalPurchaseCount, Platform.TotalPurchaseAmount, Platform.LTV, Tobrin.IsRich));
    }

    [Fact]
    public void What_the_store_brings_twice_is_handed_out_once()
    {
        var store = new ToldStore();
        using var app = Start(store);
        var before = Count();
        for (var i = 0; i < 3; i++)
        {
            Assert.Equal(PurchaseProcessingResult.Complete, store.Bring("coin150", "same"));
            app.Steps(3);
        }
        var purchase = Tobrin.Purchase(Coins);
        store.Bring("coin150", "same");
        app.Steps(5);
        Assert.Equal((false, before + 150, 1), (purchase.IsCompleted, Count(), Platform.TotalPurchaseCount));
    }

    [Fact]
    public void The_store_keeps_what_the_disk_does_not_take()
    {
        using var folder = new TestFolder();
        var (store, disk) = (new ToldStore(), new FullDisk());
        using var app = Start(store, folder.Path, disk);
        var before = Count();
        disk.IsFull = true;
        Assert.Equal(PurchaseProcessingResult.Pending, store.Bring("coin150", "paid"));
        Assert.Equal(PurchaseProcessingResult.Pending, store.Bring("coin150", "paid"));

        disk.IsFull = false;
        SettingsStore.Save();
        Assert.Equal((PurchaseProcessingResult.Complete, before + 150), (store.Bring("coin150", "paid"), Count()));
    }

    [Fact]
    public void Nobody_waits_for_what_the_game_cannot_take()
    {
        var store = new ToldStore();
        using var app = Start(store);
        var purchase = Tobrin.Purchase(Coins);
        TobrinInstance.Instance!.shopItems = [];
        Assert.Equal((PurchaseProcessingResult.Pending, false), (store.Bring("coin150", "paid"), app.Await(purchase).ok));
    }

    [Fact]
    public void What_somebody_else_has_to_allow_keeps_nobody_waiting_and_comes_later()
    {
        var store = new ToldStore();
        using var app = Start(store);
        var before = Count();
        var purchase = Tobrin.Purchase(Coins);
        store.Listener.OnDeferred(store.Product("coin150"));
        Assert.Equal(Reason.ExistingPurchasePending, app.Await(purchase).reason);
        Assert.False(Tobrin.IsPurchasing);

        store.Bring("coin150", "allowed");
        app.Steps(3);
        Assert.Equal(before + 150, Count());
    }

    [Theory]
    [InlineData("usercancelled", Reason.UserCancelled)]
    [InlineData("PaymentDeclined", Reason.PaymentDeclined)]
    [InlineData("the card melted", Reason.Unknown)]
    public void A_refusal_bears_the_reason_of_the_store(string told, Reason reason)
    {
        var store = new ToldStore();
        using var app = Start(store);
        var purchase = Tobrin.Purchase(Coins);
        store.Listener.OnPurchaseFailed(store.Product("coin150"), told);
        var output = app.Await(purchase);
        Assert.Equal((false, reason), (output.ok, output.reason));
        Assert.Equal((false, 0), (Tobrin.IsRich, Platform.TotalPurchaseCount));
    }

    [Theory]
    [InlineData("NoProductsAvailable", Reason.NoProductsAvailable)]
    [InlineData("throws", Reason.Unknown)]
    public void A_store_that_did_not_open_can_be_opened_again(string trouble, Reason reason)
    {
        var store = new ToldStore { Trouble = trouble };
        using var app = Start(store);
        Assert.Equal((InitStateType.None, Reason.Uninitialized), (Tobrin.InitState, app.Await(Tobrin.Purchase(Coins)).reason));
        Assert.Equal(reason, app.Await(Tobrin.Initialize()).reason);

        store.Trouble = null;
        Assert.True(app.Await(Tobrin.Initialize()).ok);
        Assert.Equal(Reason.AlreadyInitialized, app.Await(Tobrin.Initialize()).reason);
        Assert.Equal(Reason.InvalidProductId, app.Await(Tobrin.Purchase("unheard")).reason);
    }

    [Fact]
    public void What_is_owned_for_good_is_restored_once_and_a_subscription_while_it_lasts()
    {
        var store = new ToldStore();
        using var app = Start(store);
        TobrinInstance.Instance!.inventoryItems = [.. TobrinInstance.Instance.inventoryItems, new InventoryItem { id = "pass", name = "Pass" }];
        TobrinInstance.Instance.shopItems =
        [
            .. TobrinInstance.Instance.shopItems,
            new ShopItem { id = "pass", productType = ProductType.Subscription, rewards = [new ShopItem.Package { itemId = "pass", count = 1 }] },
        ];
        store.Owned.AddRange([store.Product("adsfree"), Pass(days: 3)]);
        for (var i = 0; i < 2; i++)
        {
            Assert.True(app.Await(Tobrin.Restore()).ok);
            Assert.Equal((1, 1), (Count("adsfree"), Count("pass")));
        }
        store.Owned[1] = Pass(days: 0);
        store.Trouble = "the store stumbles";
        Assert.Equal(Reason.FailRestoreTransactions, app.Await(Tobrin.Restore()).reason);
        Assert.Equal((1, 0), (Count("adsfree"), Count("pass")));

        static StoreProduct Pass(int days) => new("pass", "p", "$5", 5, "USD")
        {
            type = ProductType.Subscription,
            subscription = new SubscriptionInfo("pass", hasExpired: false, TimeSpan.FromDays(days)),
        };
    }

    [Fact]
    public void Without_a_store_every_purchase_succeeds_and_counts_for_nothing()
    {
        using var app = Start(new ToldStore());
        Profile.SetUserLv(Profile.DUMMY_IAP);
        var output = app.Await(Tobrin.Purchase(Coins));
        Assert.Equal((true, Reason.Mock, 0), (output.ok, output.reason, Platform.TotalPurchaseCount));
    }
}
