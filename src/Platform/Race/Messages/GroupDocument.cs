/*
 * Describes one group of a race, with its standings, names and remaining time.
 */
using System.Text.Json.Serialization;

namespace KestromPlatform.Ostrel;

/// Those who race against each other.
public sealed class GroupDocument
{
    public string? _id;
    public string? rankingId;
    public int seasonNumber;
    public int groupSize;
    /// The first one leads.
    public OrderedDictionary<string, LeaderboardValue?>? leaderboard;
    public Dictionary<string, string>? nameInfo;
    public int tier;
    public Dictionary<string, Dictionary<string, int>>? rewardInfo;
    public DateTime createdAt;
    public DateTime updatedAt;
    public bool isOver;
    /// Seconds.
    public int remainingTime;

    /// <summary>
    /// Computed, so kept out of the JSON. It must be built as in RankingDocument, because trimming
    /// compares the two: "velkrit-race" in season 3 gives "velkrit-race-3".
    /// </summary>
    [JsonIgnore]
    public string rankingUniqueId => $"{rankingId}-{seasonNumber}";
}
