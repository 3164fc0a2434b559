/*
 * Puts questions about players and teams to the service and reads each answer as its own type. The
 * public methods only choose the path and the types; Ask writes the request as JSON and sends it
 * with the key over the one ServiceLine that all share.
 */
using KestromPlatform.KelvarConfig;

namespace KestromPlatform.Lumeth;

/// <summary>The questions to the leaderboard service. Its address is that of the first question, for the whole run.</summary>
public static class Backend
{
    sealed class State { public (string Root, ServiceLine Line)? Service; }

    /// <summary>
    /// Made at the first question and then kept in State, the time-out along with the address, so a
    /// later change in LumethConfig has no effect on it.
    /// </summary>
    static (string Root, ServiceLine Line) Service =>
        Run.Get<State>().Service ??= (LumethConfig.Url ?? "", new ServiceLine("Lumeth :: Backend", LumethConfig.TimeOutSec));

    public static Task<PlayersListResponse?> PlayersList(string? apiKey, PlayersListRequest request) =>
        Ask<PlayersListResponse>("/players/list", request, apiKey);

    public static Task<PlayersUpdateResponse?> PlayersUpdate(string? apiKey, PlayersUpdateRequest request) =>
        Ask<PlayersUpdateResponse>("/players/update", request, apiKey);

    public static Task<PlayersUpdateMetaDataResponse?> PlayersUpdateMetaData(string? apiKey, PlayersUpdateMetaDataRequest request) =>
        Ask<PlayersUpdateMetaDataResponse>("/players/updateMetaData", request, apiKey);

    public static Task<PlayersFriendsResponse?> PlayersFriends(string? apiKey, PlayersFriendsRequest request) =>
        Ask<PlayersFriendsResponse>("/players/friends", request, apiKey);

    public static Task<TeamsListResponse?> TeamsList(string? apiKey, TeamsListRequest request) =>
        Ask<TeamsListResponse>("/teams/list", request, apiKey);

    public static Task<TeamsUpdateResponse?> TeamsUpdate(string? apiKey, TeamsUpdateRequest request) =>
        Ask<TeamsUpdateResponse>("/teams/update", request, apiKey);

    /// <summary>
    /// Root and path are joined with nothing between them. The path brings the slash, so an address
    /// that ends in one would give two.
    /// </summary>
    static Task<T?> Ask<T>(string path, object request, string? apiKey) where T : Response =>
        Service.Line.AskAsync<T>(Service.Root + path, JsonConverter.Serialize(request), apiKey);
}
