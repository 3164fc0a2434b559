namespace KestromPlatform.Store;

/// <summary>Something that a player can own and count: in the catalogue with the count they start with, in the wallet with the count they
/// have.</summary>
public sealed class InventoryItem
{
    /// <summary>Owned for good. A negative count means the same.</summary>
    public const int Infinite = int.MaxValue;

    public string id = "";
    public string? name = "";
    public int count;
    /// <summary>Used up, as coins are, not owned once and for all.</summary>
    public bool consumable;
    public bool hidden = true;
    /// <summary>What one is worth in US dollars; analytics counts with it.</summary>
    public float unitPrice;

    public InventoryItem() { }

    /// <summary>As the catalogue has it, with the starting count.</summary>
    public InventoryItem(string id, TobrinInstance catalogue)
    {
        this.id = id;
        (name, hidden) = (null, false);
        var item = catalogue.GetInventoryItemByID(id);
        Debugger.Assert(item != null, "Inventory Item Not Found : " + id);
        if (item == null) return;
        (name, consumable, hidden, unitPrice) = (item.name, item.consumable, item.hidden, item.unitPrice);
        count = item.count < 0 ? Infinite : item.count;
    }

    public bool IsInfinite => IsInfiniteCount(count);

    public static bool IsInfiniteCount(int count) => count is < 0 or Infinite;

    /// <summary>An owned number never becomes "for good" by reckoning, whatever is added or taken.</summary>
    internal void Change(long by)
    {
        if (!IsInfinite) count = (int)Math.Clamp(count + by, 0, Infinite - 1);
    }
}
