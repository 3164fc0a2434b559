/*
 * Turns a team action into one analytics event, with the action, the team, a summary of its size
 * and rules, the player's last stage and the given source as parameters.
 */
using KestromPlatform.AnalyticsBase;

namespace KestromPlatform.Corvin.TeamLog;

/// <summary>Tells the collectors what the player does in their team.</summary>
public static class TeamLogHelper
{
    const string TeamUserLogEvent = "User_Teamevent";

    public static void SendTeamLog(TeamLogAction action, Team team, string? actionFrom, ANALYTICS_TYPE analyticsType) =>
        AnalyticsHelper.LogEvent(TeamUserLogEvent, analyticsType, MakeTeamLogParams(action, team, Profile.LastStageName, actionFrom ?? ""));

    static Dictionary<string, string?> MakeTeamLogParams(TeamLogAction action, Team team, string lastLevel, string actionFrom)
    {
        // Summed as long so that high levels cannot overflow an int; a team without members gives
        // 0. Twelve members with 340 levels together, MinLevel 20 and open, make v4
        // "12/340/20/Open".
        var levels = team.Members?.Values.Sum(member => (long)member.Level) ?? 0;
        return new()
        {
            ["v1"] = $"{action}",
            ["v2"] = team.Name,
            ["v3"] = team.UId,
            ["v4"] = $"{team.CurrentMemberCount}/{levels}/{team.MinLevel}/{(team.IsClosed ? "Closed" : "Open")}",
            ["v5"] = lastLevel,
            ["v6"] = actionFrom,
        };
    }
}
