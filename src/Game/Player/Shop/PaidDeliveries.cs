namespace Fennoway.Game;

/// What the player has paid for and not yet received. It outlives the game, so that nothing paid for is ever lost.
static class PaidDeliveries
{
    const string Key = "STORE_PAID_DELIVERIES";

    public sealed record Delivery(string ShopItemId, string TransactionId, string Where);

    public static List<Delivery> All => PrefsHelper.LoadJson<List<Delivery>>(Key);

    /// On the disk when it returns.
    public static void Add(Delivery delivery)
    {
        PrefsHelper.SaveJson(Key, All.Append(delivery).ToList());
        SettingsStore.Save();
    }

    /// Not yet on the disk: that belongs together with handing it out.
    public static void Remove(string transactionId) =>
        PrefsHelper.SaveJson(Key, All.Where(delivery => delivery.TransactionId != transactionId).ToList());
}
