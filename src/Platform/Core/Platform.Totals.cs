namespace Pexmora;

// What the player has brought so far. Each is on the disk once it is set.
public static partial class Platform
{
    public static int TotalPurchaseCount { get => SettingsStore.GetInt("total_purchase_count"); set => Profile.Keep("total_purchase_count", value); }
    public static int TotalPurchaseAmount { get => SettingsStore.GetInt("total_purchase_amount"); set => Profile.Keep("total_purchase_amount", value); }
    /// <summary>Lifetime value.</summary>
    public static float LTV { get => SettingsStore.GetFloat("ltv"); set => Profile.Keep("ltv", value); }
    /// <summary>Ads watched for a reward.</summary>
    public static int IAARewardImp { get => SettingsStore.GetInt("iaa_reward_imp"); set => Profile.Keep("iaa_reward_imp", value); }
    public static float IAARevenue { get => SettingsStore.GetFloat("iaa_revenue"); set => Profile.Keep("iaa_revenue", value); }
    public static float IAARewardRevenue { get => SettingsStore.GetFloat("iaa_reward_revenue"); set => Profile.Keep("iaa_reward_revenue", value); }
}
