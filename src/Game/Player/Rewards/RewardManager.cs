using HeartSystem;
using KestromModule.CommonLog;
using KestromPlatform.Store;

namespace Fennoway.Game;

/// <summary>Gives the player what they have won or bought.</summary>
public static class RewardManager
{
    public static void GainReward(RewardInfo reward, string where)
    {
        Gain(reward, where);
        Owned.Save();
    }

    public static void GainRewards(IEnumerable<RewardInfo> rewards, string where)
    {
        foreach (var reward in rewards) Gain(reward, where);
        Owned.Save();
    }

    /// <summary>Everything that a shop item pays out. Minutes of unlimited hearts go through the wallet, which hands them to the hearts.</summary>
    public static void WalletGainAllRewardFrom(ShopItem shopItem, string where)
    {
        foreach (var package in shopItem.rewards) Owned.Gain(package.itemId, package.count, where);
        Owned.Save();
    }

    static void Gain(RewardInfo reward, string where)
    {
        if (reward.itemId == "infinite_heart") HeartManager.Instance.AddInfiniteHeartTime(reward.count);
        else Owned.Gain(reward.itemId, reward.count, where);
        TobrinLogger.InventoryLog(TobrinStatus.EARN, where, reward.itemId, reward.count);
    }
}
