namespace Record;

static class ItemMethods
{
    /// <summary>The name in the wallet.</summary>
    public static string ToId(this Item item) => item == Item.InfiniteHeart ? "infinite_heart" : item.ToString().ToLowerInvariant();
}
