using System.Text.Json;
using System.Text.Json.Serialization;

namespace KestromPlatform.Ostrel;

// What the race service is asked, and what it answers.

public sealed record UpdateDeviceIdRequest(string deviceId);
public sealed record GetRankingDocumentsParam(string deviceId);
public sealed record RegisterParam(string deviceId, string? rankingId, string tier, string name);
public sealed record GetMyGroupParam(string deviceId, string? rankingId);
/// <summary>The whole score, not what was added.</summary>
public sealed record SubmitParam(string deviceId, string? rankingId, string name, int score);
public sealed record ReceiveRewardRequest(string deviceId, string? rankingId);
/// <summary>The player has seen how the race ended, and may join the next.</summary>
public sealed record ConfirmRequest(string deviceId, string? rankingId);
public sealed record GetRewardParam(string deviceId);

/// <summary>What every answer of the race service begins with. A refusal is an answer, too.</summary>
public abstract class Reply
{
    public string? result;
    public string? reason;

    public bool IsFailure() => result == "failure";
}

public sealed class UpdateDeviceIdResponse : Reply;

/// <summary>The races that the player has not confirmed yet, and their group in each.</summary>
public sealed class GetRankingDocumentsResult : Reply
{
    public RankingDocument[]? rankings;
    public GroupDocument[]? groups;
    public DateTime serverTime;
}

/// <summary>What is on offer now.</summary>
public sealed class GetRankingsResult : Reply
{
    public RankingDocument[]? rankings;
}

/// <summary>An answer that shows how the player's race stands.</summary>
public abstract class GroupReply : Reply
{
    public GroupDocument? group;
    /// <summary>Seconds.</summary>
    public int remainingTime;
    public bool isOver;

    /// <summary>The racers by the names shown, the first one leading. Each answer has its own name for them.</summary>
    internal abstract OrderedDictionary<string, LeaderboardValue?>? Racers { get; }
}

/// <summary>Whoever is in a group already gets it again, with a result of its own.</summary>
public sealed class RegisterResult : GroupReply
{
    public OrderedDictionary<string, LeaderboardValue?>? rankingGroup;

    internal override OrderedDictionary<string, LeaderboardValue?>? Racers => rankingGroup;
}

public sealed class GetMyGroupResult : GroupReply
{
    public OrderedDictionary<string, LeaderboardValue?>? ranking;

    internal override OrderedDictionary<string, LeaderboardValue?>? Racers => ranking;
}

public sealed class SubmitResult : GroupReply
{
    public OrderedDictionary<string, LeaderboardValue?>? rankings;

    internal override OrderedDictionary<string, LeaderboardValue?>? Racers => rankings;
}

/// <summary>How many of which thing. It is told again until the race is confirmed.</summary>
public sealed class ReceiveRewardResponse : Reply
{
    public Dictionary<string, int>? reward;
}

public sealed class ConfirmResponse : Reply;

public sealed class GetRewardResult : Reply
{
    public Dictionary<string, JsonElement>? reward;
    public string[]? rankingIds;
}

/// <summary>A race on offer: one kind of it in one season.</summary>
public sealed class RankingDocument
{
    public string? rankingId;
    public int seasonNumber;
    public string? rankingType;
    /// <summary>By place, beginning with "1": how many of which thing.</summary>
    public Dictionary<string, Dictionary<string, int>>? rewardInfo;
    /// <summary>By tier, beginning with "1", as everything of tiers here.</summary>
    public Dictionary<string, int>? groupSizeInfo;
    /// <summary>The levels at which the next tier begins.</summary>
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

/// <summary>Those who race against each other.</summary>
public sealed class GroupDocument
{
    public string? _id;
    public string? rankingId;
    public int seasonNumber;
    public int groupSize;
    /// <summary>The first one leads.</summary>
    public OrderedDictionary<string, LeaderboardValue?>? leaderboard;
    public Dictionary<string, string>? nameInfo;
    public int tier;
    public Dictionary<string, Dictionary<string, int>>? rewardInfo;
    public DateTime createdAt;
    public DateTime updatedAt;
    public bool isOver;
    /// <summary>Seconds.</summary>
    public int remainingTime;

    [JsonIgnore]
    public string rankingUniqueId => $"{rankingId}-{seasonNumber}";
}

/// <summary>A racer.</summary>
public sealed class LeaderboardValue
{
    public string? userId;
    public int score;
    /// <summary>Their lane, and their team.</summary>
    public Dictionary<string, JsonElement>? metaData;
}
