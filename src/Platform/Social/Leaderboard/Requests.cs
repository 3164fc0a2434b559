namespace KestromPlatform.Lumeth;

// What the leaderboard service is asked.

public sealed record PlayersListRequest(string country);
public sealed record PlayersUpdateRequest(string? userId, string name, int score1, int score2, string country, Dictionary<string, object?>? metaData);
public sealed record PlayersUpdateMetaDataRequest(List<string> userIds, Dictionary<string, object?> metaData);
/// <summary>Without names the service decides who is a friend.</summary>
public sealed record PlayersFriendsRequest(List<string> userIds);
public sealed record TeamsListRequest(string country);
public sealed record TeamsUpdateRequest(string teamId, string name, int score, int memberCount, string country, Dictionary<string, object?>? metaData);
