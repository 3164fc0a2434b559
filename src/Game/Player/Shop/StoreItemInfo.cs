namespace Fennoway.Game;

/// <summary>One row of the shop.</summary>
public record StoreItemInfo(string itemId, string shopItemId)
{
    public StoreItemInfo(string id) : this(id, id) { }
}
