using System.Text.Json;
using KestromPlatform.Lumeth;
using KestromPlatform.Ostrel;

namespace KestromPlatform.OstrelRace.Template;

/// <summary>A racer with their lane and their team.</summary>
public sealed class OstrelRaceItemData : OstrelItemData
{
    TeamInfo? teamInfo;

    public string? TeamId { get; private set; }
    public string? TeamName { get; private set; }
    public int TeamBadgeIndex { get; private set; }
    public bool HasTeam => !string.IsNullOrEmpty(TeamId);
    public bool IsMe { get; private set; }
    /// <summary>From 1; 0 when the service has not told it.</summary>
    public int LaneNumber { get; private set; }
    public override TeamInfo? TeamInfo => teamInfo;

    public static OstrelRaceItemData Create(string name, LeaderboardValue? leaderboardValue, int rank)
    {
        var racer = new OstrelRaceItemData();
        racer.SetData(name, leaderboardValue, rank);
        return racer;
    }

    public override void SetData(string name, LeaderboardValue? leaderboardValue, int rank)
    {
        Debugger.Assert(leaderboardValue != null, "OstrelRaceItemData :: SetData : leaderboardValue is null");
        if (leaderboardValue != null)
        {
            (UserId, Name, Score, Rank) = (leaderboardValue.userId, name, leaderboardValue.score, rank);
            MetaData = leaderboardValue.metaData;
        }
        if (MetaData != null) ReadMetaData(MetaData);
        IsMe = OstrelRaceDataHelper.IsMyItemData(this);
    }

    void ReadMetaData(Dictionary<string, JsonElement> metaData)
    {
        if (metaData.MapOf(nameof(teamInfo)) is { } team)
        {
            teamInfo = new TeamInfo(team);
            (TeamId, TeamName, TeamBadgeIndex) = (teamInfo.teamId, teamInfo.teamName, Math.Max(teamInfo.teamBadge, 0));
        }
        LaneNumber = metaData.WholeOf("laneNumber") ?? LaneNumber;
    }

    public override string ToString() => FormattableString.Invariant(
        $"OstrelRaceItemData[laneNumber: {LaneNumber}, userId:{UserId}, name:{Name}, score:{Score}, rank:{Rank}, isMe:{IsMe}, ")
        + FormattableString.Invariant($"hasTeam:{HasTeam}, teamId:{TeamId}, teamName:{TeamName}, teamBadge:{TeamBadgeIndex}]");
}
