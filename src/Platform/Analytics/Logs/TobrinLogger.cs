namespace KestromModule.CommonLog;

/// Reports what the player gains and spends. Nobody collects it yet.
public static class TobrinLogger
{
    public static void InventoryLog(TobrinStatus status, string? where, string itemId, int count) { }
    public static void ExchangeLog(string where, string usedItem, int usedCount, string earnedItem, int earnedCount) { }
    public static void SendIapLog(string where, string shopItemId) { }
}
