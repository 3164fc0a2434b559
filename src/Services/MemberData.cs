/*
 * Describes one team member for answers to the game, with the JSON names that it expects.
 */
using System.Text.Json.Serialization;

namespace Fennoway.Services;

/// <summary>A member as the game reads them.</summary>
sealed record MemberData(string TeamId, [property: JsonPropertyName("userID")] string UserId, string Name, string Rank, int Score1, int Score2,
    string CreatedAt, string UpdatedAt)
{
    /// <summary>
    /// Player u7 in team t1 has the id t1/u7, so it differs from team to team.
    /// </summary>
    [JsonPropertyName("_id")] public string Id => $"{TeamId}/{UserId}";
    /// <summary>Those they asked to join.</summary>
    public List<string> WaitingTeams { get; init; } = [];
    /// <summary>
    /// JSON texts: the default is an empty object, since an empty text would not be JSON.
    /// </summary>
    [JsonConverter(typeof(Raw))] public string MetaData { get; init; } = "{}";
    [JsonConverter(typeof(Raw))] public string CommonInt { get; init; } = "{}";
    [JsonConverter(typeof(Raw))] public string CommonFloat { get; init; } = "{}";
    [JsonConverter(typeof(Raw))] public string CommonString { get; init; } = "{}";
}
