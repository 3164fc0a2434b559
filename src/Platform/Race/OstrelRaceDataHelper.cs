/*
 * Answers questions about a look at the race without changing it: whether the player has joined,
 * which row is theirs, how many levels win and what their place earns. OstrelRaceHelper calls
 * GetLeaderBoardState to decide whether to ask for the reward, and GetMaxScore when it stores a
 * ranking document. GetMyReceivableReward works on data already fetched: it finds the player's
 * row, checks the minimum score of their tier, then looks up their place.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text.Json;
using KestromPlatform.Lumeth;
using KestromPlatform.Ostrel;
using KestromPlatform.Thessil;

namespace KestromPlatform.OstrelRace.Template;

/// <summary>What can be told from a look at the race.</summary>
public static class OstrelRaceDataHelper
{
    /// <summary>
    /// The first two are keys in the document's metaData and must match the service's spelling; a
    /// goal that isn't found falls back to UsualScore.
    /// </summary>
    public const string MinimumScoreToClaimRewardKey = "minimumLevelToClaimReward", MaxScoreKey = "goal", RaceRankingType = "race";
    /// <summary>The goal of a race that doesn't name one.</summary>
    const int UsualScore = 15;

    public static string? UserId => ThessilHelper.UserId;

    /// <summary>
    /// The order counts: a leaderboard without rows is NotJoined even when isOver is set, so
    /// Finished needs at least one racer.
    /// </summary>
    public static LeaderBoardState GetLeaderBoardState(LeaderboardData? leaderboardData) =>
        !IsValidLeaderBoard(leaderboardData) ? LeaderBoardState.NotJoined
        : IsRaceOver(leaderboardData) ? LeaderBoardState.Finished
        : LeaderBoardState.Progressing;

    /// <summary>
    /// Also null when the player's row is not an OstrelRaceItemData.
    /// </summary>
    public static OstrelRaceItemData? GetMyItemData(LeaderboardData? leaderboardData) =>
        GetMyItemData(leaderboardData?.itemDatas) as OstrelRaceItemData;

    public static OstrelItemData? GetMyItemData(IEnumerable<OstrelItemData>? itemDataList) => itemDataList?.FirstOrDefault(IsMyItemData);
    public static bool IsMyItemData(OstrelItemData itemData) => itemData.UserId == UserId;

    public static bool IsValidRaceData([NotNullWhen(true)] OstrelRaceData? data) => data != null;
    public static bool IsValidRankingDocument([NotNullWhen(true)] RankingDocument? document) => document != null;
    public static bool IsValidRewardResult([NotNullWhen(true)] ReceiveRewardResult? result) => result != null;
    public static bool IsJoinAble([NotNullWhen(true)] RankingDocument? rankingDocument) => rankingDocument?.isJoinable == true;
    public static bool IsValidLeaderBoard([NotNullWhen(true)] LeaderboardData? leaderboardData) => leaderboardData?.itemDatas is { Count: > 0 };
    public static bool IsRaceOver([NotNullWhen(true)] LeaderboardData? leaderboardData) => leaderboardData?.isOver == true;
    public static bool HasReward([NotNullWhen(true)] Dictionary<string, int>? rewardDict) => rewardDict is { Count: > 0 };

    /// <summary>How many levels the winner clears.</summary>
    public static int GetMaxScore(RankingDocument? rankingDocument) =>
        rankingDocument?.metaData?.TryGetValue(MaxScoreKey, out var goal) == true && goal.ValueKind == JsonValueKind.Number
            && goal.TryGetInt32(out var score) ? score : UsualScore;

    /// <summary>Who has cleared fewer levels wins nothing, whatever their place.</summary>
    public static int GetMinimumScoreToRequireReward(RankingDocument? rankingDocument, IOstrelUser user) =>
        rankingDocument?.metaData.MapOf(MinimumScoreToClaimRewardKey).WholeOf(TextOf(user.GetTier(rankingDocument))) ?? UsualScore;

    /// <summary>How many of which thing the player's place brings them, or none.</summary>
    public static Dictionary<string, int>? GetMyReceivableReward(OstrelRaceData? data, IOstrelUser? user)
    {
        Debugger.Assert(data != null, "OstrelRaceDataHelper Invalid ostrelRaceData");
        if (data?.RankingDocument is not { } document) return null;
        if (user == null) return Missing("user");
        if (GetMyItemData(data.LeaderboardData) is not { } mine) return Missing("myItemData");
        // With a minimum of 10 for the tier, a score of 9 earns nothing even in first place, while
        // 10 passes. Where no minimum is found for the tier, 15 is asked.
        if (mine.Score < GetMinimumScoreToRequireReward(document, user)) return null;
        // Rank 2 reads the entry "2". A place without an entry gives null, the same as too low a
        // score.
        return document.rewardInfo?.GetValueOrDefault(TextOf(mine.Rank));

        // Logs which input was missing. The caller gets the same null as for a place that earns
        // nothing, so only the log tells them apart.
        static Dictionary<string, int>? Missing(string what)
        {
            Debugger.Warning($"OstrelRaceDataHelper :: GetMyReceivableReward : {what} is null");
            return null;
        }
    }

    /// <summary>
    /// Forms the keys for tiers and places, which the service writes as "1", "2" and so on; the
    /// invariant culture keeps device settings out of them.
    /// </summary>
    static string TextOf(int number) => number.ToString(CultureInfo.InvariantCulture);

    public static string RankToString(int rank) => rank switch
    {
        0 => "",
        1 => "1st",
        2 => "2nd",
        3 => "3rd",
        _ => FormattableString.Invariant($"{rank}th"),
    };
}
