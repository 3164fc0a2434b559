using System.Text.Json;
using System.Text.Json.Serialization;

namespace KestromPlatform.Ostrel;

/// A race on offer: one kind of it in one season.
public sealed class RankingDocument
{
    public string? rankingId;
    public int seasonNumber;
    public string? rankingType;
    /// By place, beginning with "1": how many of which thing.
    public Dictionary<string, Dictionary<string, int>>? rewardInfo;
    /// By tier, beginning with "1", as everything of tiers here.
    public Dictionary<string, int>? groupSizeInfo;
    /// The levels at which the next tier begins.
    public int[]? tierClassificationInfo;
    public Dictionary<string, string>? tierGroupMap;
    public Dictionary<string, int>? tierGroupCapacityMap;
    public DateTime startTime;
    public DateTime endTime;
    public DateTime lastTimeToJoin;
    public DateTime lastTimeToCreateTable;
    public Dictionary<string, JsonElement>? metaData;
    public bool isAlive;
    public bool isJoinable;

    [JsonIgnore]
    public string rankingUniqueId => $"{rankingId}-{seasonNumber}";
}
