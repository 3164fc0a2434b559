using KestromPlatform.Base;
using KestromPlatform.Core;

namespace KestromPlatform.Store;

/// <summary>The catalogue of what can be owned and bought. With it starts the wallet.</summary>
public sealed class TobrinInstance : IModuleContext, IApplicationEventListener
{
    sealed class State { public TobrinInstance? Instance; }

    TobrinScriptable scriptable = new();

    /// <summary>None until the platform has started.</summary>
    public static TobrinInstance? Instance { get => Run.Get<State>().Instance; private set => Run.Get<State>().Instance = value; }

    public int callbackOrder => 0;
    public ShopItem[] shopItems { get => scriptable.shopItems; set => scriptable.shopItems = value; }
    public InventoryItem[] inventoryItems { get => scriptable.inventoryItems; set => scriptable.inventoryItems = value; }

    public void Initialize()
    {
        Log.Plain("kestromplatform.store :: TobrinContext Awake Start");
        var catalogue = Resources.Json<TobrinScriptable>("config/TobrinScriptable.json");
        Debugger.Assert(catalogue != null, "TobrinScriptable리소스를 로드할 수 없습니다. Platform 가이드에 따라 생성되었는지 확인해주세요.");
        scriptable = catalogue ?? scriptable;
        Instance = this;
        Wallet.current = new WalletInstance(this);
        Wallet.current?.Load();
        ApplicationEventHelper.AddListener(this);
        Log.Plain("kestromplatform.store :: TobrinContext Awake End");
        InitTobrin().Forget();
    }

    public ShopItem? GetShopItemByID(string? id) => Find(shopItems, item => item.id, id, "GetShopItemByID id");
    public ShopItem? GetShopItemByProductID(string? id) => Find(shopItems, item => item.productId, id, "GetShopItemByProductID id");
    [Obsolete("Please Use GetShopItemByProductID instead of it")]
    public ShopItem? GetShopItemByPriceID(string? id) => Find(shopItems, item => item.productId, id, "GetShopItemByPriceID id");
    public InventoryItem? GetInventoryItemByID(string? id) => Find(inventoryItems, item => item.id, id, "GetInventoryItemByID id");

    /// <summary>The variants of a product.</summary>
    public List<string> GetChildProductIDs(string? parentProductId)
    {
        Debugger.Assert(!string.IsNullOrEmpty(parentProductId), "TobrinInstance.GetChildProductIDs parentProductId instance is null or emtpy");
        var parent = Array.Find(shopItems, item => item.productId == parentProductId);
        return parent == null ? [] : [.. shopItems.Where(item => item.parentId == parent.id).Select(item => item.productId ?? "")];
    }

    public static void SaveWallet()
    {
        if (Wallet.IsValid) Wallet.Save();
    }

    public void OnFocusChanged(bool focused) { }

    public void OnPauseChanged(bool paused)
    {
        if (paused) SaveWallet();
    }

    public void OnQuitting() => SaveWallet();

    static T? Find<T>(T[] items, Func<T, string?> idOf, string? id, string what) where T : class
    {
        Debugger.Assert(!string.IsNullOrEmpty(id), $"TobrinInstance.{what} instance is null or empty");
        return Array.Find(items, item => idOf(item) == id);
    }

    /// <summary>The store may be reached long after the game has begun.</summary>
    static async Task InitTobrin()
    {
        await Frame.Next();
        Log.Plain("kestromplatform.store :: TobrinContext InitTobrin Start");
        while (Device.Info.Reach == Reach.None) await Frame.Delay(1000);
        if (!(await Tobrin.Initialize()).ok) return;
        if (Tobrin.UpdateServerPrices()) SettingsStore.Save();
        if (ApplicationUtil.IsRuntimeGoogleStore) Tobrin.Restore().Forget();
        Log.Plain("kestromplatform.store :: TobrinContext InitTobrin End");
    }
}
