using System.Globalization;
using System.Numerics;
using KestromPlatform.Store;

namespace Fennoway.Game;

public sealed class StoreItemCoin : StoreItem
{
    Label countText = null!;
    /// <summary>One for each pack; only that of the row's own is seen.</summary>
    Node[] sprites = [];

    /// <summary>The middle of the count, in the world.</summary>
    public Vector3 CountPlace => countText.Node.ToWorld(new Vector3(countText.Measure().X / 2, 0, 0));

    public static Node Build()
    {
        var item = Build<StoreItemCoin>(Tone.Cream);
        // Two of them are so wide that they would touch the edge.
        item.sprites = [.. StoreData.CoinItems.Select((_, pack) => Kit.CoinPile(pack, pack is 2 or 5 ? 0.88f : 1).At(-254, 6))];
        return item.Holds(item.sprites).Holds(item.countText = Kit.Bold("", 54, align: TextAlign.Left).At(186, 4, Side.Left));
    }

    public override void Setup(ShopItem shopItem, ShopTableHandler shopTable)
    {
        base.Setup(shopItem, shopTable);
        var own = StoreData.CoinItems.Select(info => info.shopItemId).ToList().IndexOf(shopItem.id);
        if (own < 0) throw new ArgumentException($"{shopItem.id} is no pack of coins", nameof(shopItem));
        for (var pack = 0; pack < sprites.Length; pack++) sprites[pack].Active = pack == own;
        countText.Text = shopItem.rewards[0].count.ToString(CultureInfo.InvariantCulture);
    }
}
