using System.Globalization;

namespace KestromPlatform.Store;

/// <summary>Stands in for an app store. No money changes hands: a panel asks how a purchase ends. What was bought is not kept with the player's
/// things but in another file, as it would be with a store.</summary>
sealed class TestStore : IStoreService, IStoreController, IStoreExtension
{
    const string Key = "StorePurchases";

    /// <summary>What the game has taken stays only where it can be owned.</summary>
    sealed record Purchase(string ProductId, string TransactionId, bool IsTaken);

    sealed class State { public Func<ShopItem, Task<Reason>> AskToPay = _ => Task.FromResult(Reason.UserCancelled); }

    IReadOnlyList<ShopItem> offers = [];
    IStoreListener? listener;

    /// <summary>The game draws the question. `None` when the player has paid.</summary>
    public static Func<ShopItem, Task<Reason>> AskToPay { get => Run.Get<State>().AskToPay; set => Run.Get<State>().AskToPay = value; }

    public IReadOnlyList<StoreProduct> products { get; private set; } = [];

    static List<Purchase> Purchases
    {
        get => Json.Read<List<Purchase>>(SecretStore.Get(Key) ?? "[]")!;
        set => SecretStore.Set(Key, Json.Write(value));
    }

    public void Initialize(string storeName, IReadOnlyList<ShopItem> offers, IStoreListener listener)
    {
        (this.offers, this.listener, products) = (offers, listener, [.. offers.Select(Offer)]);
        listener.OnInitialized(this, this);
        Deliver(purchase => !purchase.IsTaken);
    }

    public void InitiatePurchase(StoreProduct product) => SellAsync(product).Forget();

    public void RestoreTransactions(Action<bool> finished)
    {
        Deliver(purchase => purchase.IsTaken);
        finished(true);
    }

    /// <summary>As if the player had never bought it.</summary>
    public static void Forget(string productId) => Purchases = [.. Purchases.Where(purchase => purchase.ProductId != productId)];

    static StoreProduct Offer(ShopItem item)
    {
        _ = decimal.TryParse(item.price, CultureInfo.InvariantCulture, out var price);
        return new StoreProduct(item.id, item.productId ?? "", "$ " + item.price, price, "USD") { type = item.productType };
    }

    async Task SellAsync(StoreProduct product)
    {
        var reason = await AskAsync(product);
        if (reason != Reason.None)
        {
            listener!.OnPurchaseFailed(product, $"{reason}");
            return;
        }
        var sold = new Purchase(product.id, $"{Guid.NewGuid()}", IsTaken: false);
        Purchases = [.. Purchases, sold];
        Deliver(purchase => purchase == sold);
    }

    async Task<Reason> AskAsync(StoreProduct product)
    {
        if (Purchases.Find(purchase => purchase.ProductId == product.id) is { } before)
            return before.IsTaken ? Reason.DuplicateTransaction : Reason.ExistingPurchasePending;
        try
        {
            return await AskToPay(offers.First(item => item.id == product.id));
        }
        catch (Exception e)
        {
            Log.Exception(e);
            return Reason.PurchasingUnavailable;
        }
    }

    void Deliver(Predicate<Purchase> which)
    {
        foreach (var purchase in Purchases.FindAll(which))
        {
            if (products.FirstOrDefault(product => product.id == purchase.ProductId) is not { } product) continue;
            var answer = listener!.ProcessPurchase(product with { transactionID = purchase.TransactionId });
            if (answer == PurchaseProcessingResult.Complete && !purchase.IsTaken) Take(purchase, product.type);
        }
    }

    static void Take(Purchase taken, ProductType type)
    {
        var others = Purchases.Where(purchase => purchase != taken);
        Purchases = type == ProductType.Consumable ? [.. others] : [.. others, taken with { IsTaken = true }];
    }
}
