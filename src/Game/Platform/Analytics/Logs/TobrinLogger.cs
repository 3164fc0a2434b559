namespace KestromModule.CommonLog;

/// Reports what the player gains and spends. Nobody collects it yet.
public static class TobrinLogger
{
    public static void InventoryLog(TobrinStatus status, string? where, string itemId, int count) { }
}
