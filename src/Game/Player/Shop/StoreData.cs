using KestromPlatform.Store;

namespace Fennoway.Game;

/// <summary>What the shop sells, and what it knows of the player.</summary>
public static class StoreData
{
    const string IsRichKey = "STOREPOPUP_ISRICH_KEY";
    /// <summary>A game without ads, in the shop as in the wallet.</summary>
    public const string AdsFree = "adsfree";

    sealed class State { public readonly Dictionary<string, ShopItem> ShopItems = []; }

    /// <summary>From few to many.</summary>
    public static readonly IReadOnlyList<StoreItemInfo> CoinItems =
    [
        new StoreCoinInfo("coin150"), new StoreCoinInfo("coin750"), new StoreCoinInfo("coin1500"),
        new StoreCoinInfo("coin4000"), new StoreCoinInfo("coin8000"), new StoreCoinInfo("coin16000"),
    ];

    public static readonly StoreItemInfo AdsFreeItem = new StoreAdsFreeInfo(AdsFree);

    /// <summary>The catalogue by its ids, once the platform has started.</summary>
    public static IReadOnlyDictionary<string, ShopItem> ShopItems => Run.Get<State>().ShopItems;

    /// <summary>They have paid before.</summary>
    public static bool IsRich { get => PrefsHelper.GetBool(IsRichKey, Tobrin.IsRich); set => PrefsHelper.SetBool(IsRichKey, value); }

    /// <summary>The player has bought themselves free of ads.</summary>
    public static bool IsAdsFree => Owned.IsValid && Owned.GetItemCount(AdsFree) > 0;

    public static void Initialize()
    {
        foreach (var item in TobrinInstance.Instance?.shopItems ?? []) Run.Get<State>().ShopItems[item.id] = item;
    }
}
