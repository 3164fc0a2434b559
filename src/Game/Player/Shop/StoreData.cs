using KestromPlatform.Store;

namespace Fennoway.Game;

/// What the shop sells, and what it knows of the player.
public static class StoreData
{
    const string IsRichKey = "STOREPOPUP_ISRICH_KEY";
    /// A game without ads, in the shop as in the wallet.
    public const string AdsFree = "adsfree";

    sealed class State { public readonly Dictionary<string, ShopItem> ShopItems = []; }

    /// From few to many.
    public static readonly IReadOnlyList<StoreItemInfo> CoinItems =
    [
        new StoreCoinInfo("coin150"), new StoreCoinInfo("coin750"), new StoreCoinInfo("coin1500"),
        new StoreCoinInfo("coin4000"), new StoreCoinInfo("coin8000"), new StoreCoinInfo("coin16000"),
    ];

    public static readonly StoreItemInfo AdsFreeItem = new StoreAdsFreeInfo(AdsFree);

    /// The catalogue by its ids, once the platform has started.
    public static IReadOnlyDictionary<string, ShopItem> ShopItems => Run.Get<State>().ShopItems;

    /// They have paid before.
    public static bool IsRich { get => PrefsHelper.GetBool(IsRichKey, Tobrin.IsRich); set => PrefsHelper.SetBool(IsRichKey, value); }

    /// The player has bought themselves free of ads.
    public static bool IsAdsFree => Owned.IsValid && Owned.GetItemCount(AdsFree) > 0;

    public static void Initialize()
    {
        foreach (var item in TobrinInstance.Instance?.shopItems ?? []) Run.Get<State>().ShopItems[item.id] = item;
    }
}
