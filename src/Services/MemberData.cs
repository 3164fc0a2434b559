using System.Text.Json.Serialization;

namespace Fennoway.Services;

/// A member as the game reads them.
sealed record MemberData(string TeamId, [property: JsonPropertyName("userID")] string UserId, string Name, string Rank, int Score1, int Score2,
    string CreatedAt, string UpdatedAt)
{
    [JsonPropertyName("_id")] public string Id => $"{TeamId}/{UserId}";
    /// Those they asked to join.
    public List<string> WaitingTeams { get; init; } = [];
    [JsonConverter(typeof(Raw))] public string MetaData { get; init; } = "{}";
    [JsonConverter(typeof(Raw))] public string CommonInt { get; init; } = "{}";
    [JsonConverter(typeof(Raw))] public string CommonFloat { get; init; } = "{}";
    [JsonConverter(typeof(Raw))] public string CommonString { get; init; } = "{}";
}
