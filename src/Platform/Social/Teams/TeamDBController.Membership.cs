/*
 * Takes the player into a team and out of it, and uploads their score, name and help count. After
 * creating or joining, UpdateMyInfoAsync reads the new state, and the system message and the log
 * come after it because they use MyTeamId and TeamData. Leaving goes the other way round: message,
 * room and log are dealt with while those values still stand, and the refresh comes last. Methods
 * return an error code, and some of them have already changed local state when they do.
 */
using System.Globalization;
using KestromPlatform.AnalyticsBase;
using KestromPlatform.Corvin.Database.DromelServer;
using KestromPlatform.Corvin.TeamLog;
using static KestromPlatform.Corvin.DBErrorCode;

namespace KestromPlatform.Corvin;

// The player's way into a team and out of it, and what they tell the service of themselves.
public sealed partial class TeamDBController
{
    public async Task<DBResult<Team>> CreateMyTeamAsync(string teamName, string teamDesc, int badgeIndex, int minLevel, bool isClosed)
    {
        if (Refusal(needsTeam: false) is not None and var refused) return new(refused, default);
        if (HasTeam) return new(AlreadyHasJoinedTeam, default);
        var request = new TeamCreateRequest(Me, teamName, teamDesc, isClosed, minLevel, Me.GetTeamMetaData(TextOf(badgeIndex)));
        var created = await KestromTeamServerConnector.CreateTeamAsync(Me.SessionKey, request);
        if (created.error != None) return new(created.error, default);
        // Fills MyTeamId and TeamData, which the message, the log and the returned team are taken
        // from.
        await UpdateMyInfoAsync();
        PostSystemMessage(Me.GetMemberJoinedSystemMessage(Me.MyUserName), ChatSubType.Join);
        SendLog(TeamLogAction.Create);
        Me.AfterCreateMyTeam(TeamData);
        return new(TeamData);
    }

    /// <summary>A closed team has to let the player in first.</summary>
    public async Task<DBResult> JoinTeamAsync(string teamId, string enteredFrom)
    {
        if (Refusal(needsTeam: false) is not None and var refused) return new(refused);
        if (HasTeam) return new(AlreadyHasJoinedTeam);
        Debugger.Assert(!string.IsNullOrEmpty(teamId), "TeamDBController :: JoinTeamAsync :: teamId is null or empty");
        var asked = await KestromTeamServerConnector.CreateTeamMemberAsync(Me.SessionKey, new TeamMemberCreateRequest(Me, teamId));
        if (asked.error != None) return asked;
        // The first answer does not tell whether the player is in or has to wait, so the rank is
        // read back.
        var (error, member) = await KestromTeamServerConnector.GetMyTeamMemberInfoAsync(Me.SessionKey, new MyTeamMemberReadRequest());
        if (error != None) return new(error);
        if (member.Rank == MemberRank.Awaiting)
        {
            AskToJoinAsync(teamId).Forget();
            // Remembered so that ConnectChatRoom enters this room again after a reconnect.
            // PendingJoinRequest is no failure, but it is not None either, so callers have to
            // handle it apart.
            pendingTeamIdList.Add(teamId);
            return new(PendingJoinRequest);
        }
        Debugger.Assert(member.Rank > MemberRank.None, "TeamDBController :: JoinTeamAsync : Unknown rank");
        // Member, CoLeader and Leader (2 to 4) go on from here; None (0) means that the service
        // lists no membership after all.
        if (member.Rank == MemberRank.None) return new(UnknownError);
        await UpdateMyInfoAsync();
        PostSystemMessage(Me.GetMemberJoinedSystemMessage(Me.MyUserName), ChatSubType.Join);
        SendLog(TeamLogAction.Join, enteredFrom);
        return new(None);
    }

    public async Task<DBResult> LeaveTeamAsync()
    {
        if (Refusal(needsTeam: true) is not None and var refused) return new(refused);
        var left = await KestromTeamServerConnector.DeleteTeamMemberAsync(Me.SessionKey, new TeamMemberDeleteRequest(Me, kicked: false));
        if (left.error != None) return left;
        // Awaited while MyTeamId still names the old team, since the deletion and the farewell
        // below go to that room.
        await DeleteHeartRequestAsync(Me.MyUserId);
        PostSystemMessage(Me.GetMemberLeftSystemMessage(Me.MyUserName), ChatSubType.Leave);
        KestromChatServerConnector.LeaveTeamChatAsync(Me.MyTeamId).Forget();
        SendLog(TeamLogAction.Leave);
        // On success the refresh has already cleared the team and notified the subscribers. On
        // false it did neither, so both are done by hand below.
        if (await RefreshAsync()) return new(None);
        // They have left, whether or not the service can be asked again.
        ForgetTeam();
        OnMyDataChanged();
        return new(None);
    }

    public async Task<DBResult> UploadMyTeamMemberMetaDataAsync()
    {
        // The order decides which error is seen: offline and without a team, the caller gets
        // NoInternetConnection.
        if (!IsConnected) return new(NoInternetConnection);
        if (!Initialized) return new(NotInitialized);
        return string.IsNullOrEmpty(Me.MyTeamId) ? new(UserNotJoinTeam) : await UploadHelpCountAsync();
    }

    /// <summary>Level and crowns; a negative number keeps the crowns.</summary>
    public async Task<DBResult> UpdateMyScoreAsync(int score1, int score2)
    {
        if (Refusal(needsTeam: false) is not None and var refused) return new(refused);
        // Kept locally even when UserNotJoinTeam is returned. With 30 crowns, a call with (12, -1)
        // sets level 12 and uploads 12 and 30.
        Me.Level = score1;
        if (score2 >= 0) Me.Crown = score2;
        if (!HasTeam) return new(UserNotJoinTeam);
        return await KestromTeamServerConnector.UpdateTeamMemberScoreAsync(Me.SessionKey, new TeamMemberScoreUpdateRequest(Me, Me.Level, Me.Crown));
    }

    /// <summary>The name is kept when the call returns; the service hears of it later.</summary>
    public async Task<DBResult> ChangeNameAsync(string userName)
    {
        if (Refusal(needsTeam: false) is not None and var refused) return new(refused);
        Debugger.Assert(!string.IsNullOrEmpty(userName), "TeamDBController :: ChangeNameAsync :: userName is null or empty");
        // An error below does not take the name back, but a later refresh replaces it with the
        // service's name unless that is empty.
        Me.MyUserName = userName;
        OnMyDataChanged();
        if (!HasTeam) return new(UserNotJoinTeam);
        return await KestromTeamServerConnector.UpdateTeamMemberScoreAsync(Me.SessionKey, new TeamMemberScoreUpdateRequest(Me, userName));
    }

    public void SendLogForTeamRewardAction(string teamRewardEvent) => SendLog(TeamLogAction.Team_reward, teamRewardEvent);

    async Task AskToJoinAsync(string teamId)
    {
        var message = Me.GetJoinRequestSystemMessage(Me.MyUserName);
        // The room is entered before the request is posted in it.
        await KestromChatServerConnector.EnterTeamChatAsync(teamId, isForceEnter: false);
        await KestromChatServerConnector.SendChatAsync(teamId, Me.MyUserId, Me.MyUserName, ChatType.JoinRequest, message, ChatSubType.None);
    }

    Task<DBResult> UploadHelpCountAsync() => KestromTeamServerConnector.UpdateTeamMemberMetaDataAsync(
        Me.SessionKey, new TeamMemberMetaDataUpdateRequest(Me, Me.GetTeamMemberMetaData(TextOf(Me.HelpCount))));

    /// <summary>
    /// The room and the name are read at the moment of the call, so it has to come after a refresh
    /// that brings a team and before one that clears it. A failed send is not reported to the
    /// caller.
    /// </summary>
    void PostSystemMessage(string message, ChatSubType subType) =>
        KestromChatServerConnector.SendChatAsync(Me.MyTeamId, Me.MyUserId, Me.MyUserName, ChatType.System, message, subType).Forget();

    /// <summary>
    /// Describes the team as TeamData stands now, which is why leaving logs before it refreshes.
    /// </summary>
    void SendLog(TeamLogAction action, string? actionFrom = null) =>
        TeamLogHelper.SendTeamLog(action, TeamData, actionFrom, ANALYTICS_TYPE.FIREBASE);

    /// <summary>
    /// The invariant culture keeps the text the same whatever the language of the device, for
    /// instance the minus sign in "-1".
    /// </summary>
    static string TextOf(int number) => number.ToString(CultureInfo.InvariantCulture);
}
