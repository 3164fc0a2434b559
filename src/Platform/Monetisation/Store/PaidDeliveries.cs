namespace KestromPlatform.Store;

/// <summary>What the player has paid for and not yet received. It outlives the game, so that nothing paid for is ever lost.</summary>
public static class PaidDeliveries
{
    const string Key = "STORE_PAID_DELIVERIES";
    /// <summary>A store may bring the latest ones again, so they are known for a while after they were handed out.</summary>
    const int MostRemembered = 50;

    public sealed record Delivery(string ShopItemId, string TransactionId, bool IsHandedOut = false);

    public static IReadOnlyList<Delivery> Waiting => Stored.FindAll(delivery => !delivery.IsHandedOut);

    static List<Delivery> Stored
    {
        get => SettingsStore.Read(Key, Json.Read<List<Delivery?>>)?.OfType<Delivery>().ToList() ?? [];
        set => SettingsStore.SetString(Key, Json.Write(value));
    }

    internal static bool Knows(string transactionId) => Stored.Exists(one => one.TransactionId == transactionId);
    internal static void Add(Delivery delivery) => Stored = [.. Stored.Where(one => one.TransactionId != delivery.TransactionId), delivery];

    /// <summary>Changes the wallet, unless that has been done. Wallet and note reach the disk together or not at all.</summary>
    public static bool HandOut(string transactionId, Action give)
    {
        var isDue = false;
        SettingsStore.Together(() =>
        {
            // Nobody has paid for what has no number.
            isDue = transactionId == "" || Close(transactionId);
            if (!isDue) return;
            give();
            Wallet.Save();
        });
        return isDue;
    }

    static bool Close(string transactionId)
    {
        var known = Stored;
        var at = known.FindIndex(one => one.TransactionId == transactionId && !one.IsHandedOut);
        if (at < 0) return false;
        known[at] = known[at] with { IsHandedOut = true };
        var tooMany = known.Count(one => one.IsHandedOut) - MostRemembered;
        known.RemoveAll(one => one.IsHandedOut && tooMany-- > 0);
        Stored = known;
        return true;
    }
}
