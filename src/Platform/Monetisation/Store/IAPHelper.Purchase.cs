using System.Globalization;
using KestromPlatform.AnalyticsBase;
using KestromPlatform.Core;
using Pexmora.Promotion;

namespace KestromPlatform.Store;

// Buying. What is paid for is on the disk before the store hears that the game has taken it.
public sealed partial class IAPHelper
{
    /// <summary>An ad right after the store's own screen would be taken for a part of it.</summary>
    const float SecondsWithoutAds = 50;

    sealed record Request(ShopItem Offer)
    {
        public PurchaseOutput? Output { get; set; }
    }

    Request? request;

    /// <summary>Something was paid for that nobody is waiting for any more. It lies in `PaidDeliveries`.</summary>
    public event Action? OnPaidLater;

    public bool IsPurchasing => request != null;

    /// <summary>Takes the money. Handing out the goods is up to the caller.</summary>
    public async Task<PurchaseOutput> Purchase(string productId)
    {
        Debugger.Log("IAPHelper.Purchase");
        Debugger.Assert(!string.IsNullOrEmpty(productId), "IAPHelper.Purchase productID instance is null or empty");
        Platform.SetRecoverPoint("tobrin");
        AdManager.Instance?.SkipInterstitial(SecondsWithoutAds);
        AnalyticsHelper.LogEvent("purchase", StoreAnalyticsType, Constants.TRY, productId, Profile.LastStageName);
        try
        {
            IapValidator.ValidatePurchase(productId, storeController);
            return IsDummyIAP ? PretendToPay() : await AskStoreAsync(ItemToPay(productId));
        }
        catch (Exception e)
        {
            Debugger.Log("IAPHelper.Purchase Exception");
            return new PurchaseOutput { reason = IapUtils.Str2Reason(e.Message), detailReason = e.Message };
        }
    }

    PurchaseOutput PretendToPay()
    {
        IsRich = true;
        return new PurchaseOutput { ok = true, reason = Reason.Mock };
    }

    static ShopItem ItemToPay(string productId)
    {
        var item = TobrinInstance.Instance!.GetShopItemByProductID(productId)!;
        return ApplicationUtil.IsRuntimeAmazonStore && item.productType == ProductType.Subscription ? AmazonStoreSupport.GetChildShopItem(productId)! : item;
    }

    async Task<PurchaseOutput> AskStoreAsync(ShopItem item)
    {
        var own = request = new Request(item);
        try
        {
            storeController!.InitiatePurchase(storeController.products.First(product => product.id == item.id));
            await IapUtils.WaitUntil(() => own.Output != null);
            return own.Output!;
        }
        finally
        {
            request = null;
        }
    }

    public PurchaseProcessingResult ProcessPurchase(StoreProduct product)
    {
        Debugger.Log("IAPHelper.ProcessPurchase");
        try
        {
            // One that is known comes again because the store has not heard that the game took it.
            if (product.type != ProductType.Consumable || !PaidDeliveries.Knows(IdOf(product))) Take(product);
            return SettingsStore.IsKept ? PurchaseProcessingResult.Complete : PurchaseProcessingResult.Pending;
        }
        catch (Exception e)
        {
            Debugger.Error("IAPHelper.ProcessPurchase Restore Failed " + e.Message);
            // The store brings it again at the next start. Until then the player need not wait.
            Refuse(product, $"{Reason.Unknown}");
            return PurchaseProcessingResult.Pending;
        }
    }

    /// <summary>Only what was asked for answers the player's request; all else is a delivery of its own.</summary>
    void Take(StoreProduct product)
    {
        if (request is { Output: null } asked && asked.Offer.id == product.id)
            asked.Output = new PurchaseOutput { ok = true, transactionId = TakePaid(product) };
        else HandleRestorePurchase(product);
    }

    static string IdOf(StoreProduct product) =>
        ApplicationUtil.IsRuntimeGoogleStore && !string.IsNullOrEmpty(product.orderId) ? product.orderId : product.transactionID;

    /// <summary>Remembers it until it is handed out. Answers its id.</summary>
    string TakePaid(StoreProduct product)
    {
        var item = TobrinInstance.Instance?.GetShopItemByID(product.id) ?? throw new InvalidOperationException($"{Reason.InvalidId}");
        var id = IdOf(product) is { Length: > 0 } known ? known : $"{Guid.NewGuid()}";
        SettingsStore.Together(() =>
        {
            PaidDeliveries.Add(new(item.id, id));
            SetPurchasedUserProperty(item);
            IsRich = true;
        });
        OnlineServices.Tell(new(product.id, product.localizedPrice, product.isoCurrencyCode, id));
        return id;
    }

    public void OnPurchaseFailed(StoreProduct? product, string reason)
    {
        Debugger.Verbose($"IAPHelper.OnPurchaseFailed::product.definition.id: {product?.id}, reason: {reason}");
        Debugger.Assert(product != null, "IAPHelper.OnPurchaseFailed product instance is null");
        Refuse(product, reason);
    }

    /// <summary>The player need not wait for whoever has to agree.</summary>
    public void OnDeferred(StoreProduct product)
    {
        Debugger.Log("IAPHelper.OnDeferred - Purchase deferred : " + product.id);
        Refuse(product, $"{Reason.ExistingPurchasePending}");
    }

    public void OnPromotionalPurchase(StoreProduct product) =>
        Debugger.Log("IAPHelper.OnPromotionalPurchase - Attempted promotional purchase: " + product.id);

    /// <summary>One without a product can only mean what was asked for last.</summary>
    void Refuse(StoreProduct? product, string reason)
    {
        if (request is not { Output: null } asked || product != null && product.id != asked.Offer.id) return;
        asked.Output = new PurchaseOutput { reason = IapUtils.Str2Reason(reason), detailReason = reason, transactionId = product?.transactionID ?? "" };
    }

    /// <summary>What the player has brought so far, in whole dollars.</summary>
    static void SetPurchasedUserProperty(ShopItem shopItem)
    {
        _ = float.TryParse(shopItem.price, CultureInfo.InvariantCulture, out var price);
        var amount = (int)MathF.Round(price);
        Platform.TotalPurchaseCount++;
        Platform.TotalPurchaseAmount += amount;
        Platform.LTV += amount;
        Tell("total_purchase_count", Platform.TotalPurchaseCount);
        Tell("total_purchase_amount", Platform.TotalPurchaseAmount);
        Tell("ltv", Platform.LTV);

        static void Tell(string key, IFormattable value) => AnalyticsHelper.SetUserProperty(key, value.ToString(null, CultureInfo.InvariantCulture));
    }
}
