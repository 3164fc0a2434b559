/*
 * Reads one team, lists teams by country and searches them by name through the team server
 * connector. The public calls first ask Refusal, so a controller that is offline or not
 * initialized answers with an error and sends no request. Single teams and unsearched lists are
 * kept for a time set by the player's Corvin, and only successful answers are kept; a search goes
 * to the service each time. Lists pass through Welcoming on their way out.
 */
using KestromPlatform.Corvin.Database.DromelServer;
using static KestromPlatform.Corvin.DBErrorCode;

namespace KestromPlatform.Corvin;

// Looking at teams.
public sealed partial class TeamDBController
{
    readonly KeptAnswer<string, Team> cachedTeamInfo = new(nameof(GetTeamInfoAsync));
    /// <summary>
    /// The key holds country and count together, so a list kept for 20 teams does not answer a
    /// question for 50.
    /// </summary>
    readonly KeptAnswer<(string country, int maxCount), TeamList> cachedTeamList = new(nameof(GetTeamListAsync));

    public async Task<DBResult<Team>> GetTeamInfoAsync(string teamId, bool forceUpdate)
    {
        if (Refusal(needsTeam: false) is not None and var refused) return new(refused, default);
        Debugger.Assert(!string.IsNullOrEmpty(teamId), "TeamDBController :: GetTeamInfoAsync :: teamId is null or empty");
        if (!forceUpdate && cachedTeamInfo.TryGet(teamId, out var kept)) return new(kept);
        var result = await KestromTeamServerConnector.GetTeamInfoAsync(Me.SessionKey, new TeamReadInfoRequest(teamId));
        // A forced read skips the kept answer but still replaces it; a failed one leaves the old
        // answer in place.
        if (result.error == None) cachedTeamInfo.Keep(teamId, result.data, Me.TeamInfoCachingTimeSpan);
        return result;
    }

    /// <summary>Without a country those of the player's own.</summary>
    public async Task<DBResult<TeamList>> GetTeamListAsync(string? country, int maxCount, bool forceUpdate)
    {
        if (Refusal(needsTeam: false) is not None and var refused) return new(refused, new TeamList([]));
        var question = (country ?? Me.CurrentLocale, maxCount);
        // The list is kept unfiltered and sifted at each read, so the filter follows the current
        // MyUserId.
        if (!forceUpdate && cachedTeamList.TryGet(question, out var kept)) return new(Welcoming(kept));
        var result = await ListAsync(question, search: "");
        if (result.error == None) cachedTeamList.Keep(question, result.data, Me.TeamListCachingTimeSpan);
        return result with { data = Welcoming(result.data) };
    }

    public async Task<DBResult<TeamList>> SearchTeamAsync(string teamName, string? country, int maxCount)
    {
        if (Refusal(needsTeam: false) is not None and var refused) return new(refused, new TeamList([]));
        var result = await ListAsync((country ?? Me.CurrentLocale, maxCount), teamName);
        return result with { data = Welcoming(result.data) };
    }

    Task<DBResult<TeamList>> ListAsync((string country, int maxCount) question, string search) =>
        KestromTeamServerConnector.GetTeamListAsync(
            Me.SessionKey, new TeamListRequest { country = question.country, search = search }, question.maxCount);

    /// <summary>Those that have not shut the player out.</summary>
    TeamList Welcoming(TeamList list) => new([.. list.Teams.Where(team => team.BlackList?.Contains(Me.MyUserId!) != true)]);
}
