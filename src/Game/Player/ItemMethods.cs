namespace Record;

static class ItemMethods
{
    /// The name in the wallet.
    public static string ToId(this Item item) => item == Item.InfiniteHeart ? "infinite_heart" : item.ToString().ToLowerInvariant();
}
