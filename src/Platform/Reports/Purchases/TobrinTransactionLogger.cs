using System.Globalization;
using KestromPlatform.AnalyticsBase;
using KestromPlatform.Store;

namespace KestromModule.CommonLog;

/// <summary>The movements of one transaction.</summary>
public sealed class TobrinTransactionLogger
{
    readonly string transactionId = Guid.NewGuid().ToString();

    public void SendBuyLog(string? where, string shopItemId, string shopItemPriceString)
    {
        if (float.TryParse(shopItemPriceString, NumberStyles.Float, CultureInfo.InvariantCulture, out var price))
            SendLog(TobrinStatus.BUY, where, shopItemId, 1, price, 0);
        else Debugger.Error($"Cannot Parse shopItemPriceString: {where}, {shopItemId}, {shopItemPriceString}");
    }

    public void SendInventoryLog(TobrinStatus status, string? where, string itemId, int count) =>
        SendLog(status, where, itemId, count, TobrinLogger.GetTotalPrice(itemId, count), Wallet.GetItemCount(itemId));

    public void SendLog(TobrinStatus status, string? where, string itemId, int count, float totalPrice, int totalCount)
    {
        var isPurchase = status == TobrinStatus.BUY || status == TobrinStatus.EARN_IAP;
        AnalyticsHelper.LogEvent("Tobrin", transactionId, status, where?.ToLowerInvariant(), TobrinStage.StageName, TobrinLogger.GetAlias(itemId), count,
            LogText.Text(totalPrice), Math.Max(totalCount, 0), isPurchase ? TobrinLogger.PurchasingCount : 0);
    }
}
