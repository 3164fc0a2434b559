namespace KestromPlatform.Lumeth;

// What the leaderboard service answers. Its lists are in the order of rank.

public abstract record Response(string? result, string? reason)
{
    public bool IsFailure() => result == "failure";
}

public sealed record PlayersListResponse(string? result, string? reason, PlayerItemData?[]? global, PlayerItemData?[]? local) : Response(result, reason);
public sealed record PlayersUpdateResponse(string? result, string? reason) : Response(result, reason);
public sealed record PlayersUpdateMetaDataResponse(string? result, string? reason) : Response(result, reason);
public sealed record PlayersFriendsResponse(string? result, string? reason, FriendItemData?[]? friends) : Response(result, reason);
/// <summary>The capacity is that of each team.</summary>
public sealed record TeamsListResponse(string? result, string? reason, int capacity, TeamItemData?[]? global, TeamItemData?[]? local) : Response(result, reason);
public sealed record TeamsUpdateResponse(string? result, string? reason) : Response(result, reason);
