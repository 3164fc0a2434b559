using KestromPlatform.AnalyticsBase;
using AEO_Events = KestromPlatform.AnalyticsBase.Constants.AEO_Events;

namespace KestromPlatform.Store;

/// <summary>What the player owns of one catalogue. Changes stay in memory until `Save`.</summary>
public sealed class WalletInstance
{
    const string InventoryKey = "wallet_inventory";
    const string BalanceKey = "wallet_balance";

    readonly TobrinInstance _cntx;
    readonly List<InventoryItem> _items = [];
    bool _loaded;

    public WalletInstance(TobrinInstance catalogue)
    {
        _cntx = catalogue;
        foreach (var item in catalogue.inventoryItems)
            if (item.consumable) _items.Add(new InventoryItem(item.id, catalogue));
    }

    public bool loaded => _loaded;
    public List<InventoryItem> inventory => Opened;
    public bool hasNonConsumable => Opened.Any(item => !item.consumable && item.count > 0);

    List<InventoryItem> Opened
    {
        get
        {
            if (!_loaded) Log.Error("Accessing Unloaded Wallet");
            return _items;
        }
    }

    public InventoryItem? Get(string id) => Opened.Find(item => item.id == id);
    public int GetItemCount(string id) => Get(id)?.count ?? 0;

    /// <summary>Pays out what a shop item holds.</summary>
    public void Gain(ShopItem newItem, string? where = null)
    {
        Log.Plain("wallet.Gain : " + newItem.id);
        foreach (var package in newItem.rewards)
        {
            var item = GetOrCreate(package.itemId);
            if (package.IsInfinite) item.count = package.count;
            else item.Change(package.count);
            Wallet.FireItemChangedEvent(item, package.count);
            ReportGain(item, package.count, where, isBought: where is "iap" or "recovery");
        }
    }

    public void Gain(string inventoryItemId, int count, string? where = null)
    {
        Log.Plain($"wallet.Gain : {inventoryItemId}  count:{count}");
        var item = GetOrCreate(inventoryItemId);
        item.Change(count);
        Wallet.FireItemChangedEvent(item, count);
        ReportGain(item, count, where, isBought: where == "iap");
    }

    /// <summary>Using more than there is empties the item and succeeds: callers look first.</summary>
    public bool Use(string id, int count = 1, string? where = null)
    {
        if (Get(id) is not { } item)
        {
            Log.Error($"Wallet Error : Use of non-existing item [{id}]");
            return false;
        }
        if (item.count == 0) return false;
        if (item.IsInfinite) return true;
        item.Change(-(long)count);
        Wallet.FireItemChangedEvent(item, -count);
        Debugger.Assert(where != "iap", "WalletInstance.Use where is iap!!");
        if (where != "restore_expired") ReportUse(item, count, where);
        return true;
    }

    /// <summary>Takes back what a purchase has paid out.</summary>
    public void Refund(ShopItem item)
    {
        Log.Plain("wallet.Refund : " + item.id);
        foreach (var package in item.rewards)
        {
            if (Get(package.itemId) is not { } owned) continue;
            if (!package.IsInfinite) owned.Change(-(long)package.count);
            else if (_cntx.GetInventoryItemByID(package.itemId) is { } listed) owned.count = listed.count;
            Wallet.FireItemChangedEvent(owned, -package.count);
        }
    }

    public bool Save()
    {
        if (!_loaded)
        {
            Log.Error("Can't Save non initialized Wallet");
            return false;
        }
        SettingsStore.SetString(InventoryKey, ToJson());
        SettingsStore.Save();
        return true;
    }

    public void Load() => LoadFromJson(SettingsStore.GetString(InventoryKey));

    /// <summary>Replaces the counts that the text names; the others stay.</summary>
    public bool LoadFromJson(string json, bool ignoreChangedEvent = false)
    {
        _loaded = true;
        if (WalletText.Read(json) is { } counts)
            foreach (var (id, count) in counts) Set(id, count, ignoreChangedEvent);
        else Log.Warning("Error loading wallet_inventory");
        Wallet.FireLoadingDoneEvent();
        return true;
    }

    public string ToJson() => WalletText.Write(_items);

    /// <summary>Moves the single balance of older versions into an item.</summary>
    public void MigrationFromBalanceToInventory(string inventoryItemId)
    {
        var item = Get(inventoryItemId);
        Debugger.Assert(item != null, "MigrationFromBalanceToInventory : you must prepare Inventory Item at Context _ Id : " + inventoryItemId);
        if (item == null) return;
        if (item.count != 0)
        {
            Log.Plain("MigrationFromBalanceToInventory : inventoryItemId Already exist _ now count is : " + item.count);
            return;
        }
        Debugger.Assert(item.consumable, "MigrationFromBalaceToInventory : plz set GameMoney's consumable to true ");
        item.Change(SettingsStore.GetInt(BalanceKey));
    }

    InventoryItem GetOrCreate(string id)
    {
        if (Get(id) is { } known) return known;
        var item = new InventoryItem(id, _cntx);
        _items.Add(item);
        return item;
    }

    void Set(string id, int count, bool isSilent)
    {
        if (Get(id) == null && _cntx.GetInventoryItemByID(id) == null)
        {
            Log.Warning("Wallet.Load ItemID Not Found : " + id);
            return;
        }
        var item = GetOrCreate(id);
        item.count = count;
        if (!isSilent) Wallet.FireItemChangedEvent(item, count);
    }

    static void ReportGain(InventoryItem item, int count, string? where, bool isBought)
    {
        if (where == "restore") return;
        if (isBought) AnalyticsHelper.LogItemBuy(item.id, count, item.count, where, UnitPrice(item));
        else AnalyticsHelper.LogItemEarn(item.id, count, item.count, where, UnitPrice(item));
        AddCoinPrice(AEO_Events.GAIN_COIN_PRICE, item, count);
    }

    static void ReportUse(InventoryItem item, int count, string? where)
    {
        AnalyticsHelper.LogItemUse(item.id, count, item.count, where, UnitPrice(item));
        AddCoinPrice(AEO_Events.USE_COIN_PRICE, item, count);
    }

    static void AddCoinPrice(string counter, InventoryItem item, int count)
    {
        if (item.id == ActionEventManager.CoinInventoryId) (ActionEventManager.GetActionEvent(counter) as CoinPriceEvent)?.AddPrice(UnitPrice(item) * count);
    }

    /// <summary>To four decimal places, halves to even.</summary>
    static float UnitPrice(InventoryItem item) => MathF.Round(item.unitPrice * 10000) / 10000;
}
