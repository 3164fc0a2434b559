/*
 * Holds one racer's row in the standings. Setters are protected, so a subclass fills it in SetData
 * from a name, a service row that may be null, and a place.
 */
using System.Text.Json;
using KestromPlatform.Lumeth;

namespace KestromPlatform.Ostrel;

/// <summary>A racer as the game shows them.</summary>
public abstract class OstrelItemData
{
    public string? UserId { get; protected set; }
    public string? Name { get; protected set; }
    public int Score { get; protected set; }
    /// <summary>From 1.</summary>
    public int Rank { get; protected set; }
    public Dictionary<string, JsonElement>? MetaData { get; protected set; }

    public abstract void SetData(string name, LeaderboardValue? leaderboardValue, int rank);
    public abstract TeamInfo? TeamInfo { get; }
}
