namespace KestromPlatform.Store;

/// <summary>The catalogue as it is written down: what can be owned and what can be bought.</summary>
public sealed class TobrinScriptable
{
    public InventoryItem[] inventoryItems = [];
    public ShopItem[] shopItems = [];
}
