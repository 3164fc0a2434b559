namespace KestromPlatform.Store;

/// <summary>Something to buy: a product of the app store, or an action in the game, that pays out things to own.</summary>
public sealed partial class ShopItem
{
    /// <summary>Also the id under which the purchase service knows the product.</summary>
    public string id = "";
    public ItemType type;
    /// <summary>The name of its drawing.</summary>
    public string? icon;
    public ProductType productType;
    public string? name;
    public string? description;
    public bool enabled = true;
    /// <summary>The first is what the item is mainly about.</summary>
    public Package[] rewards = [];
    /// <summary>In US dollars: "0.99".</summary>
    public string? price;
    /// <summary>As the store writes it for this player.</summary>
    public string? serverPrice;
    /// <summary>The app store's own id; for an action "[ButtonName]@[GameObjectName].[MessageToSend]".</summary>
    public string? productId;
    /// <summary>The shop item that this one is a variant of.</summary>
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

    /// <summary>What can be owned only once is not sold twice.</summary>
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

    /// <summary>Until the store has answered, what it said last time, or else the price in dollars.</summary>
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

    /// <summary>So many of one thing.</summary>
    public sealed class Package
    {
        public string itemId = "";
        public int count;

        public bool IsInfinite => InventoryItem.IsInfiniteCount(count);
        /// <summary>What so many packages hold. "For good" stays that.</summary>
        public int Times(int packages) => IsInfinite ? count : (int)Math.Min((long)count * packages, InventoryItem.Infinite - 1);
        /// <summary>What the player has of it.</summary>
        public InventoryItem? GetItem() => Wallet.Get(itemId);
    }
}
