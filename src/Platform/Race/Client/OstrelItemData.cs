using System.Text.Json;
using KestromPlatform.Lumeth;

namespace KestromPlatform.Ostrel;

/// A racer as the game shows them.
public abstract class OstrelItemData
{
    public string? UserId { get; protected set; }
    public string? Name { get; protected set; }
    public int Score { get; protected set; }
    /// From 1.
    public int Rank { get; protected set; }
    public Dictionary<string, JsonElement>? MetaData { get; protected set; }

    public abstract void SetData(string name, LeaderboardValue? leaderboardValue, int rank);
    public abstract TeamInfo? TeamInfo { get; }
}
