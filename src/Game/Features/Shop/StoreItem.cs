using KestromModule.PexoPool;
using KestromPlatform.Store;

namespace Fennoway.Game;

/// <summary>A row of the shop: something to buy, and its price on the button that buys it.</summary>
public abstract class StoreItem : Component
{
    PushButton priceText = null!;
    ShopItem? shopItem;
    ShopTableHandler? shopTable;

    /// <summary>680 by 140, with the price at the right.</summary>
    protected static T Build<T>(Tone tone) where T : StoreItem, new()
    {
        var card = Kit.Plate(680, 140, tone, shadow: Shade.Near).Named(typeof(T).Name);
        card.Node.Add<Recycler>();
        var item = card.Node.Add<T>();
        return item.Holds(item.priceText = Kit.Button("", Tone.Green, item.OnBuy, 212, 84, 36).At(210, 2));
    }

    public virtual void Setup(ShopItem shopItem, ShopTableHandler shopTable)
    {
        (this.shopItem, this.shopTable) = (shopItem, shopTable);
        priceText.Text = shopItem.GetPriceString();
    }

    public void OnBuy()
    {
        ButtonFeedback.Play();
        if (shopItem != null) shopTable?.OnBuy(shopItem);
    }
}
