using System.Text.Json;

namespace KestromPlatform.Ostrel;

/// A racer.
public sealed class LeaderboardValue
{
    public string? userId;
    public int score;
    /// His lane, and his team.
    public Dictionary<string, JsonElement>? metaData;
}
