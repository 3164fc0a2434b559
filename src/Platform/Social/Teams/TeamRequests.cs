/*
 * Shapes the questions to the team service as plain objects with public fields. Most constructors
 * copy ids, names, scores or the session key from Corvin at the moment they run, so a request is a
 * snapshot and has to be built anew after the player changes team or session. Closed flags, ranks
 * and the kind of deletion pass through the converter, which gives the strings that are sent.
 */
using static KestromPlatform.Corvin.Database.DromelServer.KestromTeamDataConverter;

namespace KestromPlatform.Corvin.Database.DromelServer;

// What the game asks the team service. Names and order of the fields are the protocol's; they hold the session, so none has a text form.

public sealed class TeamListRequest
{
    /// <summary>
    /// TeamDBController fills in the player's CurrentLocale when its caller names no country.
    /// </summary>
    public string? country;
    /// <summary>Part of a name; empty for all.</summary>
    public string? search;
}

/// <summary>
/// Carries the founder's name and scores along with the settings of the team.
/// </summary>
public sealed class TeamCreateRequest(
    Corvin corvin, string? teamName, string? teamDescription, bool isClosed, int requiredLevel, Dictionary<string, string> metaData)
{
    public readonly string userName = corvin.MyUserName;
    public readonly string country = corvin.CurrentLocale;
    public readonly string? name = teamName;
    public readonly string? description = teamDescription;
    public readonly string type = GetTeamTypeString(isClosed);
    public readonly int requiredLevel = requiredLevel;
    /// <summary>
    /// Level travels as score1 and Crown as score2, here and in the member requests below; the two
    /// must not be swapped.
    /// </summary>
    public readonly int score1 = corvin.Level;
    public readonly int score2 = corvin.Crown;
    public readonly string? apikey = corvin.SessionKey;
    /// <summary>
    /// The caller's dictionary itself, not a copy: changes made to it before sending go along.
    /// </summary>
    public readonly Dictionary<string, string> metaData = metaData;
}

/// <summary>A team keeps its name.</summary>
public sealed class TeamUpdateRequest(
    Corvin corvin, string? teamDescription, bool isClosed, int requiredLevel, Dictionary<string, string> metaData)
{
    /// <summary>
    /// Taken from the player, so the caller cannot name another team to update.
    /// </summary>
    public readonly string teamId = corvin.MyTeamId;
    public readonly string? description = teamDescription;
    public readonly string type = GetTeamTypeString(isClosed);
    public readonly int requiredLevel = requiredLevel;
    public readonly string? apikey = corvin.SessionKey;
    public readonly Dictionary<string, string> metaData = metaData;
}

/// <summary>
/// Has no session field; GetTeamInfoAsync hands the session key to the connector beside it.
/// </summary>
public sealed class TeamReadInfoRequest(string? teamId)
{
    public readonly string? teamId = teamId;
}

/// <summary>To join a team.</summary>
public sealed class TeamMemberCreateRequest(Corvin corvin, string? teamId)
{
    /// <summary>
    /// Comes from the caller and not from MyTeamId, because it is the team the player wants to
    /// enter.
    /// </summary>
    public readonly string? teamId = teamId;
    public readonly string name = corvin.MyUserName;
    public readonly int score1 = corvin.Level;
    public readonly int score2 = corvin.Crown;
    public readonly string? apikey = corvin.SessionKey;
}

/// <summary>
/// Sends name and both scores together, so a change to one part has to repeat the current values of
/// the other. The public constructors do this: one takes new scores and keeps the name, the other
/// takes a new name and keeps the scores.
/// </summary>
public sealed class TeamMemberScoreUpdateRequest
{
    public readonly string? targetUserId;
    public readonly string userName;
    public readonly string teamId;
    public readonly int score1;
    public readonly int score2;
    public readonly string? apikey;

    public TeamMemberScoreUpdateRequest(Corvin corvin, int score1, int score2) : this(corvin, corvin.MyUserName, score1, score2) { }
    public TeamMemberScoreUpdateRequest(Corvin corvin, string userName) : this(corvin, userName, corvin.Level, corvin.Crown) { }

    TeamMemberScoreUpdateRequest(Corvin corvin, string userName, int score1, int score2)
    {
        targetUserId = corvin.MyUserId;
        this.userName = userName;
        teamId = corvin.MyTeamId;
        (this.score1, this.score2) = (score1, score2);
        apikey = corvin.SessionKey;
    }
}

/// <summary>
/// The target is the member whose rank changes; team and session are those of the player who asks.
/// </summary>
public sealed class TeamMemberRankUpdateRequest(Corvin corvin, string? targetUserId, MemberRank rank)
{
    public readonly string? targetUserId = targetUserId;
    public readonly string teamId = corvin.MyTeamId;
    public readonly string rank = ConvertMemberRankToRankString(rank);
    public readonly string? apikey = corvin.SessionKey;
}

/// <summary>
/// Concerns the player's own entry, so no target can be given.
/// </summary>
public sealed class TeamMemberMetaDataUpdateRequest(Corvin corvin, Dictionary<string, string> metaData)
{
    public readonly string? targetUserId = corvin.MyUserId;
    public readonly string teamId = corvin.MyTeamId;
    public readonly Dictionary<string, string> metaData = metaData;
}

/// <summary>The player goes, or somebody is sent away.</summary>
public sealed class TeamMemberDeleteRequest(Corvin corvin, string? targetUserId, bool kicked)
{
    public readonly string? targetUserId = targetUserId;
    public readonly string teamId = corvin.MyTeamId;
    public readonly string deleteType = GetDeleteTypeString(kicked);
    public readonly string? apikey = corvin.SessionKey;

    /// <summary>
    /// Names the player as the target, as when they leave by themselves; kicked still decides the
    /// delete type.
    /// </summary>
    public TeamMemberDeleteRequest(Corvin corvin, bool kicked) : this(corvin, corvin.MyUserId, kicked) { }
}

/// <summary>The service knows by the session who asks.</summary>
public sealed class MyTeamMemberReadRequest;

/// <summary>
/// Both ids come from the caller; nothing is read from Corvin.
/// </summary>
public sealed class RefuseJoinRequest(string? teamId, string? targetUserId)
{
    public readonly string? targetUserId = targetUserId;
    public readonly string? teamId = teamId;
}
