namespace KestromPlatform.Store;

/// Something to buy: a product of the app store, or an action in the game, that pays out things to own.
public sealed partial class ShopItem
{
    /// Also the id under which the purchase service knows the product.
    public string id = "";
    public ItemType type;
    /// The name of its drawing.
    public string? icon;
    public ProductType productType;
    public string? name;
    public string? description;
    public bool enabled = true;
    /// The first is what the item is mainly about.
    public Package[] rewards = [];
    /// In US dollars: "0.99".
    public string? price;
    /// As the store writes it for this player.
    public string? serverPrice;
    /// The app store's own id; for an action "[ButtonName]@[GameObjectName].[MessageToSend]".
    public string? productId;
    /// The shop item that this one is a variant of.
    public string? parentId;

    public bool consumable => productType == ProductType.Consumable;
    public bool IsCashPrice => type == ItemType.Cash2Item;
    public bool IsTangibleItem => type == ItemType.Cash2Item;
    public bool IsActionPrice => type == ItemType.Action2Item;
    public string ServerPriceKey => "KESTROM_SISP_" + id;

    public bool IsInfinite
    {
        get
        {
            if (rewards.Length > 0) return rewards[0].IsInfinite;
            Log.Error($"ShopItem \"{id}\" rewards is not set");
            return false;
        }
    }

    /// What can be owned only once is not sold twice.
    public bool IsSellable
    {
        get
        {
            if (!enabled) return false;
            if (rewards.FirstOrDefault()?.GetItem() is not { } owned) return true;
            return !owned.IsInfinite && (owned.consumable || owned.count == 0);
        }
    }

    public PriceType GetPriceType() => IsCashPrice ? PriceType.Cash : PriceType.Action;
    public string? GetPrice() => price;
    public string? GetProductID() => productId;
    [Obsolete("Please Use GetProductID instead of it")]
    public string? GetPriceID() => productId;
    public string? GetParentID() => parentId;

    /// Until the store has answered, what it said last time, or else the price in dollars.
    public string GetPriceString()
    {
        if (!string.IsNullOrWhiteSpace(serverPrice)) return serverPrice;
        if (!SettingsStore.Has(ServerPriceKey)) return "$ " + price;
        return serverPrice = SettingsStore.GetString(ServerPriceKey);
    }

    public void SetServerPrice(string text)
    {
        serverPrice = text;
        SettingsStore.SetString(ServerPriceKey, text);
    }

    /// So many of one thing.
    public sealed class Package
    {
        public string itemId = "";
        public int count;

        public bool IsInfinite => InventoryItem.IsInfiniteCount(count);
        /// What so many packages hold. "For good" stays that.
        public int Times(int packages) => IsInfinite ? count : (int)Math.Min((long)count * packages, InventoryItem.Infinite - 1);
        /// What the player has of it.
        public InventoryItem? GetItem() => Wallet.Get(itemId);
    }
}
