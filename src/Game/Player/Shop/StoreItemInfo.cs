namespace Fennoway.Game;

/// One row of the shop.
public record StoreItemInfo(string itemId, string shopItemId)
{
    public StoreItemInfo(string id) : this(id, id) { }
}
