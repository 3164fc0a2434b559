namespace KestromPlatform.Store;

/// <summary>What the player owns, by the ids of the catalogue. Without a wallet nothing is there and nothing changes.</summary>
public static class Wallet
{
    sealed class State
    {
        public WalletInstance? _current;
        /// <summary>Any thread may subscribe.</summary>
        public event Action<InventoryItem, int>? ItemChanged;
        public event Action? LoadingDone;
        public void TellChange(InventoryItem item, int change) => ItemChanged?.Invoke(item, change);
        public void TellLoaded() => LoadingDone?.Invoke();
    }

    static State My => Run.Get<State>();

    /// <summary>Told inside every change, with what was added.</summary>
    public static event Action<InventoryItem, int> itemChangedCallback { add => My.ItemChanged += value; remove => My.ItemChanged -= value; }
    public static event Action loadingDoneCallback { add => My.LoadingDone += value; remove => My.LoadingDone -= value; }

    public static WalletInstance? current
    {
        get
        {
            if (My._current == null) Log.Error("Wallet.current is null");
            return My._current;
        }
        set
        {
            if (My._current is { loaded: true } before) before.Save();
            My._current = value;
        }
    }

    public static bool IsValid => My._current is { loaded: true };
    public static List<InventoryItem>? inventory => current?.inventory;
    public static bool hasNonConsumable => current?.hasNonConsumable ?? false;

    public static InventoryItem? Get(string id) => current?.Get(id);
    public static int GetItemCount(string id) => current?.GetItemCount(id) ?? 0;
    public static void Gain(ShopItem newItem, string? where = null) => current?.Gain(newItem, where);
    public static void Gain(string inventoryItemId, int count, string? where = null) => current?.Gain(inventoryItemId, count, where);
    public static bool Use(string id, int count = 1, string? where = null) => current?.Use(id, count, where) ?? false;
    public static void Refund(ShopItem item) => current?.Refund(item);
    /// <summary>Nothing else stores what was changed.</summary>
    public static bool Save() => current?.Save() ?? false;
    public static bool LoadFromJson(string json, bool ignoreChangedEvent = false) => current?.LoadFromJson(json, ignoreChangedEvent) ?? false;
    public static string? ToJson() => current?.ToJson();
    public static void MigrationFromBalanceToInventory(string inventoryItemId) => current?.MigrationFromBalanceToInventory(inventoryItemId);

    public static void FireItemChangedEvent(InventoryItem item, int change)
    {
        if (My._current != null) My.TellChange(item, change);
    }

    public static void FireLoadingDoneEvent()
    {
        if (My._current != null) My.TellLoaded();
    }
}
