using KestromPlatform.Store;

namespace Pexmora;

// What the player gets for the "OK" under a note.
public static partial class ControlCenter
{
    const string PackageEnding = "_pkg";

    /// <summary>None where there is no such thing.</summary>
    static string? NameOfGift(Msg msg)
    {
        if (msg.item != msg.ItemId) return msg.ItemId;
        if (!IsSourceKnown(msg)) return "";
        if (msg.IsFromShop) return FindShopItem(msg) is { } sold ? Named(sold.name, sold.id) : null;
        return FindInventoryItem(msg) is { } owned ? Named(owned.name, owned.id) : null;

        static string Named(string? name, string id) => string.IsNullOrEmpty(name) ? id : name;
    }

    /// <summary>The gift and the mark that it was given reach the disk together: else it could get lost or come twice.</summary>
    static void UseMessage(Msg msg)
    {
        Debugger.Verbose("ControlCenter::UseMessage - " + msg);
        var isGiven = false;
        SettingsStore.Together(() =>
        {
            if (msg.HasGift && !(isGiven = Give(msg))) return;
            // The service chooses the ids, and must not write over the player's own values.
            if (!SettingsStore.Has(msg.idx ?? "")) SettingsStore.SetInt(msg.idx ?? "", 1);
            SettingsStore.Save();
        });
        if (isGiven) My.GiftTaken?.Invoke();
    }

    /// <summary>False where the player has not had the note yet, so that it comes again.</summary>
    static bool Give(Msg msg)
    {
        if (msg.Count is not { } count)
        {
            Debugger.Error($"ControlCenter.UseMessage {msg.amount} is no number");
            return true;
        }
        Debugger.Assert(count > 0, "ControlCenter.UseMessage amount is Zero");
        if (count <= 0) return false;
        if (!IsSourceKnown(msg)) return true;
        if (msg.IsFromShop) GainShopItem(msg, count);
        else GainInventoryItem(msg, count);
        return true;
    }

    static void GainInventoryItem(Msg msg, int count)
    {
        if (FindInventoryItem(msg) == null) return;
        if (!HandlePackageItem(msg, count)) Wallet.Gain(msg.ItemId, count, Where(msg));
        Wallet.Save();
    }

    /// <summary>An item "beginner_pkg" stands for all that the shop has in "beginner".</summary>
    static bool HandlePackageItem(Msg msg, int count)
    {
        if (!msg.ItemId.EndsWith(PackageEnding, StringComparison.Ordinal)) return false;
        var id = msg.ItemId[..^PackageEnding.Length];
        Debugger.Verbose("shopItem: " + id);
        if (TobrinInstance.Instance?.GetShopItemByID(id) is not { } sold) return false;
        GainRewards(sold, count, msg);
        return true;
    }

    static void GainShopItem(Msg msg, int count)
    {
        if (FindShopItem(msg) is not { } sold) return;
        GainRewards(sold, count, msg);
        Wallet.Save();
    }

    static void GainRewards(ShopItem sold, int count, Msg msg) => Wallet.Gain(new ShopItem
    {
        id = sold.id,
        rewards = Array.ConvertAll(sold.rewards, one => new ShopItem.Package { itemId = one.itemId, count = one.Times(count) }),
    }, Where(msg));

    static InventoryItem? FindInventoryItem(Msg msg)
    {
        var item = TobrinInstance.Instance?.GetInventoryItemByID(msg.ItemId);
        Debugger.Assert(item != null, "ControlCenter.Showmessage inventory item not found " + msg.item);
        return item;
    }

    static ShopItem? FindShopItem(Msg msg)
    {
        var item = TobrinInstance.Instance?.GetShopItemByID(msg.item);
        Debugger.Assert(item != null, "ControlCenter.Showmessage shop item not found " + msg.item);
        return item;
    }

    static bool IsSourceKnown(Msg msg)
    {
        if (string.IsNullOrEmpty(msg.source) || msg.source is "inventory" or "shop") return true;
        Debugger.Error("ControlCenter.UseMessage _ UnSupported source : " + msg.source);
        return false;
    }

    static string Where(Msg msg) => "ControlCenter_" + msg.idx;
}
