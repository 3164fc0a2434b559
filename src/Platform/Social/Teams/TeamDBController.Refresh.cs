using KestromPlatform.Corvin.Database.DromelServer;
using static KestromPlatform.Corvin.DBErrorCode;

namespace KestromPlatform.Corvin;

// What the service knows of the player and their team.
public sealed partial class TeamDBController
{
    Task<bool> refresh = Task.FromResult(false);
    int refreshCount;

    /// <summary>Reads it anew. Without the service everything stays as it is.</summary>
    public Task UpdateMyInfoAsync() => RefreshAsync();

    /// <summary>Answers whether the service was reached. Of several under way only the last one counts, and all wait for it: an answer that
    /// comes late must not bring back what is over.</summary>
    Task<bool> RefreshAsync() => IsTeamDBValid ? refresh = RefreshAsync(++refreshCount) : Task.FromResult(false);

    async Task<bool> RefreshAsync(int turn)
    {
        var (error, member) = await KestromTeamServerConnector.GetMyTeamMemberInfoAsync(Me.SessionKey, new MyTeamMemberReadRequest());
        if (turn != refreshCount) return await refresh;
        if (error is not (None or NotExistUserID)) return false;
        if (error == NotExistUserID) ForgetTeam();
        else await TakeOverAsync(member, turn);
        if (turn != refreshCount) return await refresh;
        OnMyDataChanged();
        return true;
    }

    async Task TakeOverAsync(TeamMember member, int turn)
    {
        Me.Rank = member.Rank;
        if (!string.IsNullOrEmpty(member.UserName)) Me.MyUserName = member.UserName;
        (Me.Level, Me.Crown, Me.HelpCount) = (member.Level, member.Crown, member.HelpCount);
        switch (member.Rank)
        {
            case MemberRank.Awaiting:
                ForgetMyTeam();
                pendingTeamIdList = member.PendingTeamList ?? [];
                break;
            case MemberRank.Member or MemberRank.CoLeader or MemberRank.Leader:
                pendingTeamIdList.Clear();
                Me.MyTeamId = member.TeamId ?? "";
                var (error, team) = await KestromTeamServerConnector.GetTeamInfoAsync(Me.SessionKey, new TeamReadInfoRequest(Me.MyTeamId));
                if (turn != refreshCount) return;
                if (error == None) (TeamData, Me.MyTeamName) = (team, team.Name ?? "");
                ConnectChatRoom();
                break;
        }
    }

    /// <summary>The player is in no team and waits for none.</summary>
    void ForgetTeam()
    {
        pendingTeamIdList.Clear();
        KestromChatServerConnector.ClearTeamChatCache();
        Me.Rank = MemberRank.None;
        ForgetMyTeam();
    }

    void ForgetMyTeam()
    {
        (Me.MyTeamId, Me.MyTeamName) = ("", "");
        ClearTeamData();
        Chats = [];
    }
}
