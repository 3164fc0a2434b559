/*
 * Carries the answers of the team service as bare data. An answer derives from Response, which
 * holds the outcome, and adds what was asked for; TeamData and TeamMemberData are the teams and
 * members inside. Nothing here fills or checks the fields, so a reader must expect null in the
 * nullable ones, and 0 in the numbers, when no value was set.
 */
namespace KestromPlatform.Corvin.Database.DromelServer;

// What the team service answers. Names are the protocol's.

public class Response
{
    public string? result;
    /// <summary>Why it was refused.</summary>
    public string? reason;

    /// <summary>
    /// Leaves the bracket open, so that a ToString can add fields of its own before it closes it.
    /// With result "ok", no reason and teamId "7", TeamCreateResponse gives
    /// "TeamCreateResponse[result:ok, reason:, teamID:7]", since null is written as nothing.
    /// </summary>
    protected string Outcome => $"[result:{result}, reason:{reason}";
    public override string ToString() => $"Response{Outcome}]";
}

public sealed class TeamListResponse : Response
{
    /// <summary>How many members a team can have.</summary>
    public int capacity;
    public List<TeamData>? teams;

    public override string ToString() => $"TeamListResponse{Outcome}]";
}

public sealed class TeamCreateResponse : Response
{
    public string? teamId;

    public override string ToString() => $"TeamCreateResponse{Outcome}, teamID:{teamId}]";
}

public sealed class TeamReadInfoResponse : Response
{
    public int capacity;
    public TeamData? team;
    public List<TeamMemberData>? members;

    public override string ToString() => $"TeamListResponse{Outcome}]";
}

public sealed class TeamMemberReadInfoResponse : Response
{
    public TeamMemberData? member;

    public override string ToString() => $"TeamMemberReadInfoResponse{Outcome}]";
}

public sealed class TeamData
{
    public string? _id;
    public string? name;
    public string? country;
    public int score;
    public int requiredLevel;
    public string? type;
    public List<string>? members;
    public List<string>? blacklist;
    public DateTime createdAt;
    public DateTime updatedAt;
    public Dictionary<string, string>? metaData;
    public int memberCount;
    public string? description;

    public override string ToString() => $"Team[_id:{_id}, name:{name}]";
}

public sealed class TeamMemberData
{
    public string? _id;
    public string? teamId;
    public string? userID;
    public string? name;
    public string? rank;
    /// <summary>Level.</summary>
    public int score1;
    /// <summary>Crowns.</summary>
    public int score2;
    public Dictionary<string, string>? metaData;
    public Dictionary<string, int>? commonInt;
    public Dictionary<string, float>? commonFloat;
    public Dictionary<string, string>? commonString;
    public DateTime createdAt;
    public DateTime updatedAt;
    public List<string>? waitingTeams;

    public override string ToString() => $"TeamMember[name:{name}, rank:{rank}, teamId:{teamId}]";
}
