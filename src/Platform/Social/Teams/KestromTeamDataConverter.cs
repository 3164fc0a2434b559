/*
 * Turns the team service's replies into Team, TeamMember and TeamList, and a few of the game's
 * values into the service's words. KestromTeamServerConnector calls the response converters once a
 * reply counts as a success. They build on the converters for a single team or member, then put in
 * what only the whole response knows, such as the capacity. Nothing is kept between calls.
 */
using System.Globalization;
using KestromPlatform.CommonDB;

namespace KestromPlatform.Corvin.Database.DromelServer;

/// <summary>Between the team service's protocol and what the game keeps. What an answer leaves out is empty.</summary>
public static class KestromTeamDataConverter
{
    /// <summary>
    /// These words are matched exactly, case included, and are sent as they stand, so they have to
    /// stay equal to the service's.
    /// </summary>
    const string TeamTypeOpen = "Open", TeamTypeClosed = "Private";
    const string RankLeaderType = "Leader", RankCoLeaderType = "Co-Leader", RankMemberType = "Member", RankAwaitingType = "Awaiting";
    const string LeaveDeleteType = "Leave", KickDeleteType = "Kick";
    /// <summary>
    /// The capacity stands in a Team only until a response's own replaces it.
    /// </summary>
    const int UsualCapacity = 50, UsualBadge = 1;

    public static string GetTeamTypeString(bool isClosed) => isClosed ? TeamTypeClosed : TeamTypeOpen;
    public static string GetDeleteTypeString(bool isKicked) => isKicked ? KickDeleteType : LeaveDeleteType;

    /// <summary>
    /// An unknown or missing word becomes None, and None goes back as an empty text, so that way
    /// round the word is lost.
    /// </summary>
    public static MemberRank ConvertRankStringToMemberRank(string? rank) => rank switch
    {
        RankLeaderType => MemberRank.Leader,
        RankCoLeaderType => MemberRank.CoLeader,
        RankMemberType => MemberRank.Member,
        RankAwaitingType => MemberRank.Awaiting,
        _ => MemberRank.None,
    };

    public static string ConvertMemberRankToRankString(MemberRank rank) => rank switch
    {
        MemberRank.Leader => RankLeaderType,
        MemberRank.CoLeader => RankCoLeaderType,
        MemberRank.Member => RankMemberType,
        MemberRank.Awaiting => RankAwaitingType,
        _ => "",
    };

    public static TeamMember ConvertTeamMemberDataToTeamMember(TeamMemberData data) => new()
    {
        HelpCount = ReadNumber(data.metaData, "helpCount", 0),
        UserId = data.userID,
        UserName = data.name,
        Level = data.score1,
        Crown = data.score2,
        TeamId = data.teamId,
        Rank = ConvertRankStringToMemberRank(data.rank),
        PendingTeamList = data.waitingTeams ?? [],
        MetaData = data.metaData ?? [],
        Common = CommonDBData.Create(data.commonInt, data.commonFloat, data.commonString),
    };

    /// <summary>
    /// Members starts empty even when the data lists some: here they are only counted, and
    /// ConvertTeamInfoResponseToTeam fills them in. A type other than "Private", or none, makes the
    /// team open.
    /// </summary>
    public static Team ConvertTeamDataToTeam(TeamData data) => new()
    {
        UId = data._id,
        Name = data.name,
        BadgeIndex = ReadNumber(data.metaData, "badgeIndex", UsualBadge),
        Description = data.description,
        MinLevel = data.requiredLevel,
        IsClosed = data.type == TeamTypeClosed,
        MaxMemberCount = UsualCapacity,
        CurrentMemberCount = data.members?.Count ?? 0,
        Members = [],
        BlackList = data.blacklist ?? [],
        MetaData = data.metaData ?? [],
        Country = data.country,
    };

    /// <summary>At least one, if there is any.</summary>
    public static TeamList ConvertTeamListResponseToTeamList(TeamListResponse response, int maxCount)
    {
        // Cut before converting, so entries beyond the limit cost nothing. With five teams, a
        // maxCount of 3 gives three, and 0 or -2 gives one.
        var listed = (response.teams ?? []).Take(Math.Max(maxCount, 1));
        return new([.. listed.Select(data => ConvertTeamDataToTeam(data) with { MaxMemberCount = response.capacity })]);
    }

    public static Team ConvertTeamInfoResponseToTeam(TeamReadInfoResponse response)
    {
        // A reply without a team still gives a Team, made from empty data, rather than null.
        var team = ConvertTeamDataToTeam(response.team ?? new()) with { MaxMemberCount = response.capacity };
        Debugger.Assert(response.members is { Count: > 0 },
            "KestromTeamDataStructures :: ConvertTeamInfoResponseToTeam : members is null or empty");
        // Who has no id, or one that was there before, is left out.
        foreach (var member in response.members ?? [])
            if (member.userID != null) team.Members!.TryAdd(member.userID, ConvertTeamMemberDataToTeamMember(member));
        // CurrentMemberCount comes from the team's own list, not from Members, so the two can
        // differ when an entry was left out above.
        return team;
    }

    /// <summary>
    /// Gives the fallback for missing metadata, a missing key, or a text that is no whole number
    /// within int: "7" gives 7 and "-1" gives -1, but "2.5" gives the fallback.
    /// </summary>
    static int ReadNumber(Dictionary<string, string>? metaData, string key, int fallback) =>
        int.TryParse(metaData?.GetValueOrDefault(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : fallback;
}
