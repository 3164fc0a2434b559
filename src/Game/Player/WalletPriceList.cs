namespace Record;

public static class WalletPriceList
{
    public static WalletPrice GetCoinPrice(Item item) => new(item, item switch
    {
        Item.ReadyMagnet => 180,
        Item.ReadyExtraSlot => 540,
        Item.PlayUndo => 120,
        Item.PlayReturn => 360,
        Item.PlayShuffle => 60,
        Item.RemoveAds => 0,
        Item.Continue => 100,
        _ => throw new ArgumentOutOfRangeException(nameof(item), item, null),
    });
}
