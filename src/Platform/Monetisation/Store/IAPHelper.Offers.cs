namespace KestromPlatform.Store;

// Takes offers out of the shop, and purchases back.
public sealed partial class IAPHelper
{
    /// <summary>Until the next start.</summary>
    public static void DisableCashPurchase()
    {
        Debugger.Log("IAPHelper.DisableCashPurchase::");
        foreach (var item in TobrinInstance.Instance?.shopItems ?? [])
            if (item.IsCashPrice) item.enabled = false;
    }

    public static void DisableShopItemByPriceID(string priceId)
    {
        Debugger.Log("IAPHelper.DisableShopItemByPriceID::priceID: " + priceId);
        Debugger.Assert(!string.IsNullOrEmpty(priceId), "IAPHelper.DisableShopItemByPriceID priceId is null or empty");
        if (TobrinInstance.Instance?.GetShopItemByProductID(priceId) is { } item) item.enabled = false;
        else Debugger.Assert(false, "IAPHelper.DisableShopItemByPriceID::priceID: " + priceId);
    }

    public static void Refund(string priceId)
    {
        if (TobrinInstance.Instance?.GetShopItemByProductID(priceId) is { } item) Wallet.Refund(item);
        else Debugger.Assert(false, "IAPHelper.Refund::sitem is null - productId: " + priceId);
    }
}
