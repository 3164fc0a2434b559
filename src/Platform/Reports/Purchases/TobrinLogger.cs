using KestromPlatform.AnalyticsBase;
using KestromPlatform.Store;

namespace KestromModule.CommonLog;

/// <summary>Reports what the player gains, spends and buys. What belongs together bears the same key.</summary>
public static class TobrinLogger
{
    sealed class State
    {
        public readonly Dictionary<string, float> InventoryValues = [];
        public readonly Dictionary<string, string> InventoryAliases = [];
    }

    static State My => Run.Get<State>();

    /// <summary>Purchases so far.</summary>
    public static int PurchasingCount { get => SettingsStore.GetInt("TOBRINLOG.V9"); set => SettingsStore.SetInt("TOBRINLOG.V9", value); }

    /// <summary>What one of it is worth.</summary>
    public static void SetValue(string itemId, float value) => My.InventoryValues[itemId] = value;
    public static float GetTotalPrice(string itemId, int count) => My.InventoryValues.GetValueOrDefault(itemId) * count;

    /// <summary>Under which name it is reported.</summary>
    public static void SetAlias(string itemId, string alias) => My.InventoryAliases[itemId] = alias;
    public static string GetAlias(string itemId) => My.InventoryAliases.GetValueOrDefault(itemId, itemId);

    public static void SendIapLog(string where, string shopItemId)
    {
        if (!AnalyticsHelper.IsCollecting || TobrinContext.Instance?.GetShopItemByID(shopItemId) is not { } bought) return;
        PurchasingCount++;
        var transaction = new TobrinTransactionLogger();
        transaction.SendBuyLog(where, shopItemId, bought.price ?? "");
        foreach (var package in bought.rewards) transaction.SendInventoryLog(TobrinStatus.EARN_IAP, where, package.itemId, package.count);
    }

    public static void ExchangeLog(string where, string usedItem, int usedCount, string earnedItem, int earnedCount)
    {
        var transaction = new TobrinTransactionLogger();
        transaction.SendInventoryLog(TobrinStatus.USE, where, usedItem, usedCount);
        transaction.SendInventoryLog(TobrinStatus.EARN, where, earnedItem, earnedCount);
    }

    /// <summary>Something that was earned by a video and used at once.</summary>
    public static void ExchangeLogByAd(string where, string itemId, int count)
    {
        var transaction = new TobrinTransactionLogger();
        transaction.SendInventoryLog(TobrinStatus.EARN_AD, where, itemId, count);
        transaction.SendInventoryLog(TobrinStatus.USE, where, itemId, count);
    }

    public static void InventoryLog(TobrinStatus status, string? where, string itemId, int count) =>
        new TobrinTransactionLogger().SendInventoryLog(status, where, itemId, count);
}
