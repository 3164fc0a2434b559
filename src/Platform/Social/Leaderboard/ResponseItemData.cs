using System.Text.Json;

namespace KestromPlatform.Lumeth;

// The entries of the ranked lists, as the leaderboard service tells them.

public interface IResponseItemData;

public abstract class RankedPerson : IResponseItemData
{
    public string? userId, name, country;
    public int score1, score2;
    /// <summary>Their team stands here under "teamInfo".</summary>
    public Dictionary<string, JsonElement>? metaData;
    public Dictionary<string, int>? commonInt;
    public Dictionary<string, float>? commonFloat;
    public Dictionary<string, string>? commonString;
}

public sealed class PlayerItemData : RankedPerson;
public sealed class FriendItemData : RankedPerson;

public sealed class TeamItemData : IResponseItemData
{
    public string? teamId, name, country;
    public int score, memberCount;
    /// <summary>Its badge stands here under "badgeIndex".</summary>
    public Dictionary<string, JsonElement>? metaData;
}
