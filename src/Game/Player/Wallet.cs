namespace Record;

/// <summary>The player's coins, hearts and boosters. Every change is stored at once.</summary>
public static class Wallet
{
    public const string FirstItemPrefsKey = "FirstUserItem";

    public static int GetItemCount(Item item) => Owned.GetItemCount(item.ToId());

    public static void Gain(Item item, int count, string? where = null)
    {
        Owned.Gain(item.ToId(), count, where);
        Owned.Save();
    }

    /// <summary>Takes what there is, also when it is less: look first. False where there is none.</summary>
    public static bool Use(Item item, int count, string? where = null)
    {
        var used = Owned.Use(item.ToId(), count, where);
        Owned.Save();
        return used;
    }

    /// <summary>In coins.</summary>
    public static int GetItemPrice(Item item) => WalletPriceList.GetCoinPrice(item).price;

    /// <summary>What a new player begins with, given once. It must come before anything counts the hearts: the first count fills them up.</summary>
    public static void CheckAndGetFirstItem()
    {
        if (SettingsStore.Has(FirstItemPrefsKey)) return;
        SettingsStore.Together(() =>
        {
            SettingsStore.SetInt(FirstItemPrefsKey, 1);
            RewardManager.GainReward(RewardInfo.Coin(InventoryInitialInfo.Coin), "initial");
            RewardManager.GainReward(RewardInfo.Heart(InventoryInitialInfo.Heart), "initial");
        });
    }

    public static void DeleteFirstItemHistory() => SettingsStore.Delete(FirstItemPrefsKey);
}
