using KestromPlatform.Ostrel;
using KestromPlatform.OstrelRace.Template;

namespace Fennoway.Game;

// What a race brings. The service says whether there is something; what it is stands here.
public sealed partial class OstrelRaceManager
{
    public static readonly IReadOnlyDictionary<int, IReadOnlyList<RewardInfo>> RewardInfos = new Dictionary<int, IReadOnlyList<RewardInfo>>
    {
        [1] = [RewardInfo.Coin(100)],
        [2] = [RewardInfo.Coin(50)],
        [3] = [RewardInfo.Coin(30)],
    };

    /// <summary>The race whose prize the player has got last.</summary>
    static string PaidRace { get => SettingsStore.GetString("RACE_PAID"); set => SettingsStore.SetString("RACE_PAID", value); }

    /// <summary>What waits for one of the first three; otherwise none.</summary>
    public static (int Rank, IReadOnlyList<RewardInfo> Rewards)? GetPrize(OstrelRaceData data) =>
        data.ReceiveRewardResult is { result: ReceiveRewardResultType.Success } result && OstrelRaceDataHelper.HasReward(result.rewardInfo)
        && OstrelRaceDataHelper.GetMyItemData(data.LeaderboardData)?.Rank is { } rank && RewardInfos.TryGetValue(rank, out var rewards) ? (rank, rewards) : null;

    /// <summary>Whether the service has said so. While it does not answer, something may still wait.</summary>
    public static bool HasNoPrize(OstrelRaceData data) => GetPrize(data) == null && data.ReceiveRewardResult is { } result
        && (result.result == ReceiveRewardResultType.Success || result.IsAllowRemoveCacheBeforeClaim);

    /// <summary>Once for each race: the service offers the prize until it has heard that the race was seen. Says whether this was the time.</summary>
    public static bool TryPay(LeaderboardData race, IReadOnlyList<RewardInfo> rewards)
    {
        // Other services may count their groups from 1 again.
        var name = FormattableString.Invariant($"{race.groupId} {race.groupCreatedAt:O}");
        if (race.groupId != null && name == PaidRace) return false;
        SettingsStore.Together(() =>
        {
            PaidRace = name;
            RewardManager.GainRewards(rewards, "event_zoomara");
        });
        return true;
    }

    /// <summary>"1st" and so on, in the player's language.</summary>
    public static string PlaceName(int rank) => LocalizationHelper.GetString(OstrelRaceDataHelper.RankToString(rank));
}
