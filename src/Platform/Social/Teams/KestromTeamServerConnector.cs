/*
 * Sends each team operation to the service and brings the outcome back as a DBResult, so that
 * callers look at an error code instead of catching exceptions. A public method names its path,
 * how to convert a good reply, and which code belongs to which refusal text. The private CallAsync
 * methods do the rest: they send through CallRestApi, judge the reply, catch and log failures. The
 * address and the line are made on first use and shared by all operations of a run.
 */
using System.Runtime.CompilerServices;
using KestromPlatform.KelvarConfig;
using KestromPlatform.Thessil;
using static KestromPlatform.Corvin.DBErrorCode;
using static KestromPlatform.Corvin.Database.DromelServer.KestromTeamDataConverter;

namespace KestromPlatform.Corvin.Database.DromelServer;

/// <summary>The line to the team service. Each operation knows its refusals by their very texts; the same text may mean something else to
/// another.</summary>
public static class KestromTeamServerConnector
{
    /// <summary>
    /// The reply's result has to equal this exactly; anything else, even a missing result, counts
    /// as a refusal.
    /// </summary>
    const string ResponseSuccess = "success";

    /// <summary>
    /// Filled lazily by the two properties below, so nothing is read from CorvinConfig before the
    /// first call.
    /// </summary>
    sealed class State
    {
        public ServiceLine? Line;
        public string? ServerUrl;
    }

    static State My => Run.Get<State>();
    /// <summary>A change of the settings waits for the next run.</summary>
    static string ServerUrl => My.ServerUrl ??= CorvinConfig.CorvinUrl ?? "";
    /// <summary>
    /// The timeout is taken once, when the line is made; a later change of it doesn't reach a line
    /// already in use.
    /// </summary>
    static ServiceLine Line => My.Line ??= new ServiceLine(nameof(KestromTeamServerConnector), CorvinConfig.TimeOutSecond, "apikey");

    /// <summary>
    /// maxCount is applied to the reply after it has come. On failure the data is an empty list
    /// rather than a default value, so it can be read without a check.
    /// </summary>
    public static Task<DBResult<TeamList>> GetTeamListAsync(string? apiKey, TeamListRequest request, int maxCount) =>
        CallAsync<TeamListResponse, TeamList>(apiKey, "/teams/list", request,
            reply => ConvertTeamListResponseToTeamList(reply, maxCount), new TeamList([]), reason => reason switch
            {
                "Invalid input" => InvalidInput,
                _ => UnknownError,
            });

    /// <summary>
    /// The reply brings only the new team's id; its other data has to be fetched with
    /// GetTeamInfoAsync.
    /// </summary>
    public static Task<DBResult<TeamId>> CreateTeamAsync(string? apiKey, TeamCreateRequest request) =>
        CallAsync<TeamCreateResponse, TeamId>(apiKey, "/teams/create", request,
            reply => new TeamId(reply.teamId), default, reason => reason switch
            {
                "Invalid input" => InvalidInput,
                "Error Some teams have already joined" => AlreadyHasJoinedTeam,
                "Error in Create New Team" => ServerError,
                _ => UnknownError,
            });

    /// <summary>
    /// Texts are compared with case and punctuation: "invalid input" is known here, while the list
    /// and create operations know "Invalid input". A text that differs in one letter ends as
    /// UnknownError, so they can't be tidied into one shared table.
    /// </summary>
    public static Task<DBResult> UpdateTeamAsync(string? apiKey, TeamUpdateRequest request) =>
        CallAsync(apiKey, "/teams/update", request, reason => reason switch
        {
            "invalid input" => InvalidInput,
            "user not found" => NotExistUserID,
            "not authorized" => NoAuthority,
            "team id not matched" => NotExistTeamID,
            "Error updateTeam" => ServerError,
            _ => UnknownError,
        });

    /// <summary>
    /// The data is a default value unless the error is None, so look at the error first.
    /// </summary>
    public static Task<DBResult<Team>> GetTeamInfoAsync(string? apiKey, TeamReadInfoRequest request) =>
        CallAsync<TeamReadInfoResponse, Team>(apiKey, "/teams/read", request, ConvertTeamInfoResponseToTeam, default, reason => reason switch
        {
            "Invalid input" => InvalidInput,
            "Team Not Found" => NotExistTeamID,
            _ => UnknownError,
        });

    /// <summary>
    /// "already a registered member." means AlreadyExistUID here, but AlreadyHasJoinedTeam when a
    /// rank is changed. A player on the blacklist gets KickedMemberID.
    /// </summary>
    public static Task<DBResult> CreateTeamMemberAsync(string? apiKey, TeamMemberCreateRequest request) =>
        CallAsync(apiKey, "/teams/members/create", request, reason => reason switch
        {
            "team not found" => NotExistTeamID,
            "x-consumer-username is null" => NotExistUserID,
            "invalid type (Open or Private)" => InvalidInput,
            "error in createMember" => ServerError,
            "There is a limit on the number of team members." => TeamIsFull,
            "already a registered member." => AlreadyExistUID,
            "user level smaller than the required level" => LevelIsNotEnough,
            "user is included in the blacklist." => KickedMemberID,
            "invalid input" => InvalidInput,
            _ => UnknownError,
        });

    public static Task<DBResult> UpdateTeamMemberScoreAsync(string? apiKey, TeamMemberScoreUpdateRequest request) =>
        CallAsync(apiKey, "/teams/members/updateScore", request, reason => reason switch
        {
            "invalid input" => InvalidInput,
            "team not found" => NotExistTeamID,
            "user not found" => NotExistUserID,
            "error in updateMemberScore" => ServerError,
            _ => UnknownError,
        });

    /// <summary>
    /// Letting someone in can meet a full team, hence TeamIsFull among the codes. The longer
    /// "invalid input" text needs its own line, since the whole text is compared and not its
    /// beginning.
    /// </summary>
    public static Task<DBResult> UpdateTeamMemberRankAsync(string? apiKey, TeamMemberRankUpdateRequest request) =>
        CallAsync(apiKey, "/teams/members/updateRank", request, reason => reason switch
        {
            "already a registered member." => AlreadyHasJoinedTeam,
            "not a member of the team." => UserNotJoinTeam,
            "invalid input" => InvalidInput,
            "user not found" => NotExistUserID,
            "not authorized" => NoAuthority,
            "There is a limit on the number of team members." => TeamIsFull,
            "team not found" => NotExistTeamID,
            "error in updateMemberRank" => ServerError,
            "invalid input : Only Member or Co-Leader can be entered in the rank field" => InvalidInput,
            _ => UnknownError,
        });

    /// <summary>
    /// A refusal for lack of authority has no code here and would end as UnknownError.
    /// </summary>
    public static Task<DBResult> UpdateTeamMemberMetaDataAsync(string? apiKey, TeamMemberMetaDataUpdateRequest request) =>
        CallAsync(apiKey, "/teams/members/updateMetaData", request, reason => reason switch
        {
            "invalid input" => InvalidInput,
            "user not found" => NotExistUserID,
            "error in updateMemberMetaData" => ServerError,
            _ => UnknownError,
        });

    /// <summary>
    /// The final dot in "user not found." belongs to the text; without it the reason would become
    /// UnknownError. Both server texts give the same code, so a caller can't tell which step
    /// failed.
    /// </summary>
    public static Task<DBResult> DeleteTeamMemberAsync(string? apiKey, TeamMemberDeleteRequest request) =>
        CallAsync(apiKey, "/teams/members/delete", request, reason => reason switch
        {
            "invalid input" => InvalidInput,
            "not authorized" => NoAuthority,
            "user not found." => NotExistUserID,
            "error in deleteMember" => ServerError,
            "error in getTeamScoreByMembers" => ServerError,
            _ => UnknownError,
        });

    /// <summary>
    /// A success without a member gives a TeamMember made from empty data, with the error None; a
    /// caller who needs a real member has to look at its UserId.
    /// </summary>
    public static Task<DBResult<TeamMember>> GetMyTeamMemberInfoAsync(string? apiKey, MyTeamMemberReadRequest request) =>
        CallAsync<TeamMemberReadInfoResponse, TeamMember>(apiKey, "/teams/members/read", request,
            reply => ConvertTeamMemberDataToTeamMember(reply.member ?? new()), default, reason => reason switch
            {
                "invalid input" => InvalidInput,
                "user not found." => NotExistUserID,
                "error in readMember" => ServerError,
                _ => UnknownError,
            });

    public static Task<DBResult> RefuseJoinAsync(string? apiKey, RefuseJoinRequest request) =>
        CallAsync(apiKey, "/teams/members/refuseJoin", request, reason => reason switch
        {
            "invalid input" => InvalidInput,
            "not authorized" => NoAuthority,
            "not awaiting user" => NotAwaitingUser,
            "server error" => ServerError,
            _ => UnknownError,
        });

    /// <summary>
    /// For operations that bring nothing back: the bool only fills the type's place and is dropped.
    /// The compiler puts the public method's name into operation, and it is handed on by hand, or
    /// the log would name CallAsync instead.
    /// </summary>
    static async Task<DBResult> CallAsync(
        string? apiKey, string path, object request, Func<string?, DBErrorCode> codeOf, [CallerMemberName] string operation = "") =>
        new((await CallAsync<Response, bool>(apiKey, path, request, _ => true, false, codeOf, operation)).error);

    /// <summary>
    /// noData is what the caller gets whenever the error isn't None. codeOf has to cope with a null
    /// reason, which it is given when there is no reply; the switches above answer that with
    /// UnknownError.
    /// </summary>
    static async Task<DBResult<T>> CallAsync<TReply, T>(string? apiKey, string path, object request,
        Func<TReply, T> dataOf, T noData, Func<string?, DBErrorCode> codeOf, [CallerMemberName] string operation = "") where TReply : Response
    {
        // Set before the try, so an exception leaves this result standing and the method still
        // returns one.
        var result = new DBResult<T>(UnknownError, noData);
        try
        {
            var reply = await CallRestApi<TReply>(apiKey, ServerUrl + path, request);
            // The conversion runs inside the try as well, so a good reply that can't be converted
            // ends as UnknownError and not as an exception at the caller.
            result = reply?.result == ResponseSuccess ? new(None, dataOf(reply)) : new(codeOf(reply?.reason), noData);
        }
        catch (Exception e)
        {
            Debugger.Error($"KestromTeamServerConnector :: {operation} :: error:{e.Message}");
        }
        // The text of a DBResult holds only its error, so the data doesn't get into this line of
        // the log.
        Debugger.Verbose($"KestromTeamServerConnector :: {operation} :: result:{result}");
        return result;
    }

    /// <summary>None without a good answer.</summary>
    static async Task<T?> CallRestApi<T>(string? apiKey, string apiUrl, object request) where T : Response
    {
        // Doesn't wait for the log-in: a call made too early sends nothing and comes back at once,
        // as UnknownError by way of codeOf.
        if (!ThessilHelper.IsReady) return null;
        var reply = await Line.AskAsync<T>(apiUrl, Json.Write(request), apiKey);
        Debugger.Verbose($"KestromTeamServerConnector :: CallRestApi :: apiUrl:{apiUrl}, reply:{reply}");
        return reply;
    }
}
