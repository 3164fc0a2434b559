using System.Numerics;
using KestromModule.PexoPool;
using KestromModule.UI.Extensions;
using KestromPlatform.Store;

namespace Fennoway.Game;

/// <summary>The list of what the shop sells. What can be bought only once is no longer there afterwards.</summary>
public sealed class ShopTableHandler : Component
{
    static readonly Vector2 coinItemSize = new(680, 140);

    readonly List<StoreItemInfo> storeItemInfoList = [];
    TableView tableScrollRect = null!;

    public IShopTableListener? Listener { get; set; }

    /// <summary>A little wider than its rows, so that there is room for their shadows.</summary>
    public static ShopTableHandler Build(float height)
    {
        var table = Kit.Table(coinItemSize.X + 20, height, new Vector2(0, 20));
        return table.Node.Add<ShopTableHandler>(shop => shop.tableScrollRect = table);
    }

    public void OnWillEnter(IShopTableListener listener)
    {
        Listener = listener;
        tableScrollRect.OnGetTotalCellItemCount += GetTotalCellItemCount;
        tableScrollRect.OnGetCellItemSize += GetCellItemSize;
        tableScrollRect.OnGetCellItem += GetCellItem;
        tableScrollRect.OnReleaseCellItem += ReleaseCellItem;
        StoreSystem.onShopItemStatusChanged += OnShopItemStatusChanged;
        Owned.itemChangedCallback += OnItemChanged;
        UpdateStoreItem();
    }

    public void OnDidLeave()
    {
        tableScrollRect.ClearAllCells();
        tableScrollRect.OnGetTotalCellItemCount -= GetTotalCellItemCount;
        tableScrollRect.OnGetCellItemSize -= GetCellItemSize;
        tableScrollRect.OnGetCellItem -= GetCellItem;
        tableScrollRect.OnReleaseCellItem -= ReleaseCellItem;
        StoreSystem.onShopItemStatusChanged -= OnShopItemStatusChanged;
        Owned.itemChangedCallback -= OnItemChanged;
        storeItemInfoList.Clear();
    }

    public void OnBuy(ShopItem shopItem) => BuyAsync(shopItem).Forget();

    async Task BuyAsync(ShopItem shopItem)
    {
        var output = await StoreSystem.BuyItemAsync(shopItem, "shop_scene", _ => { });
        if (output.ok && shopItem.consumable) Listener?.OnBuy(shopItem);
    }

    void OnShopItemStatusChanged(string shopItemId) => UpdateStoreItem();

    /// <summary>The store brings by itself what the player owns for good.</summary>
    void OnItemChanged(InventoryItem item, int change)
    {
        if (!item.consumable) UpdateStoreItem();
    }

    public void UpdateStoreItem()
    {
        InitializeData();
        tableScrollRect.RefreshAll(resetPos: false);
    }

    void InitializeData()
    {
        storeItemInfoList.Clear();
        if (!StoreData.IsAdsFree) storeItemInfoList.Add(StoreData.AdsFreeItem);
        storeItemInfoList.AddRange(StoreData.CoinItems);
    }

    /// <summary>Where its coins are counted, in the world. None while the row is out of sight.</summary>
    public Vector3? PlaceOf(ShopItem shopItem) => Node.AllBelow<StoreItemCoin>().Find(row => row.Node.Name == shopItem.id)?.CountPlace;

    int GetTotalCellItemCount() => storeItemInfoList.Count;
    Vector2 GetCellItemSize(int index) => coinItemSize;
    void ReleaseCellItem(Node cell) => Pool.AbandonImmediate(cell);

    Node GetCellItem(int index)
    {
        var info = storeItemInfoList[index];
        var item = Pool.GetItem<StoreItem>(TemplateOf(info), tableScrollRect.Content)!;
        (item.Node.Name, item.Node.LocalPosition, item.Node.LocalScale) = (info.itemId, Vector3.Zero, Vector3.One);
        item.Setup(StoreData.ShopItems[info.itemId], this);
        return item.Node;
    }

    static string TemplateOf(StoreItemInfo info) => info switch
    {
        StoreCoinInfo => nameof(StoreItemCoin),
        StoreAdsFreeInfo => nameof(StoreItemAdsFree),
        _ => throw new ArgumentOutOfRangeException(nameof(info), info, null),
    };
}
