namespace Record;

public static class WalletPriceList
{
    public static WalletPrice GetCoinPrice(Item item) => new(item, item switch
    {
        Item.RemoveAds => 0,
        Item.Continue => 100,
        _ => BoosterInfo.Of(item).Price,
    });
}
