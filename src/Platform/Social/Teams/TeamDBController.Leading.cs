/*
 * Changes the team and its members on behalf of those who lead it. A method asks the service first
 * and stops at an error; after that it adjusts the local TeamData or tells the chat, so neither
 * runs ahead of the service. Promotion and demotion share ChangeRankAsync, while accepting and
 * declining a join request share AnswerJoinRequestAsync. Chat calls that are not awaited cannot
 * change the result that the caller gets.
 */
using KestromPlatform.Corvin.Database.DromelServer;
using KestromPlatform.Corvin.TeamLog;
using static KestromPlatform.Corvin.DBErrorCode;

namespace KestromPlatform.Corvin;

// What leaders do. The service judges who may.
public sealed partial class TeamDBController
{
    public async Task<DBResult> EditTeamAsync(int badgeIndex, string description, bool isClosed, int minLevel)
    {
        if (Refusal(needsTeam: true) is not None and var refused) return new(refused);
        // The badge travels as text in the metadata, so 3 is sent as "3", while the other settings
        // are fields of the request.
        var metaData = new Dictionary<string, string> { ["badgeIndex"] = TextOf(badgeIndex) };
        var result = await KestromTeamServerConnector.UpdateTeamAsync(
            Me.SessionKey, new TeamUpdateRequest(Me, description, isClosed, minLevel, metaData));
        if (result.error != None) return result;
        // Team is a struct, so the changed copy has to be assigned back. No refresh follows; this
        // is what makes the edit visible locally.
        TeamData = TeamData with { BadgeIndex = badgeIndex, Description = description, IsClosed = isClosed, MinLevel = minLevel };
        SendLog(TeamLogAction.Edit);
        return result;
    }

    public async Task<DBResult> PromoteMemberAsync(string memberId)
    {
        Debugger.Assert(!string.IsNullOrEmpty(memberId), "TeamDBController :: PromoteMemberAsync :: memberId is null or empty");
        var result = await ChangeRankAsync(memberId, MemberRank.CoLeader);
        if (result.error == None) SendLog(TeamLogAction.Promote);
        return result;
    }

    public Task<DBResult> DemoteMemberAsync(string memberId)
    {
        Debugger.Assert(!string.IsNullOrEmpty(memberId), "TeamDBController :: DemoteMemberAsync :: memberId is null or empty");
        return ChangeRankAsync(memberId, MemberRank.Member);
    }

    public async Task<DBResult> KickMemberAsync(string memberId, string memberName)
    {
        if (Refusal(needsTeam: false) is not None and var refused) return new(refused);
        Debugger.Assert(!string.IsNullOrEmpty(memberId), "TeamDBController :: KickMemberAsync :: memberId is null or empty");
        Debugger.Assert(!string.IsNullOrEmpty(memberName), "TeamDBController :: KickMemberAsync :: memberName is null or empty");
        var result = await KestromTeamServerConnector.DeleteTeamMemberAsync(Me.SessionKey, new TeamMemberDeleteRequest(Me, memberId, kicked: true));
        if (result.error != None) return result;
        KestromChatServerConnector.KickAsync(Me.MyTeamId, memberId).Forget();
        // Looks up the kicked member's request in Chats, not the player's own; without one it does
        // nothing.
        DeleteHeartRequestAsync(memberId).Forget();
        PostSystemMessage(Me.GetMemberKickedOutSystemMessage(memberName, Me.MyUserName), ChatSubType.Kicked);
        // Copies of a Team share this dictionary, so the member disappears from them too. Without
        // a member list there is nothing to remove.
        TeamData.Members?.Remove(memberId);
        SendLog(TeamLogAction.Kick, memberId);
        return result;
    }

    /// <summary>Who has found another team meanwhile is told no.</summary>
    public async Task<DBResult> AcceptJoinRequestAsync(ChatMessage chatMessage)
    {
        if (Refusal(needsTeam: false) is not None and var refused) return new(refused);
        var (asker, name) = (chatMessage.SenderId, chatMessage.Sender);
        var result = await KestromTeamServerConnector.UpdateTeamMemberRankAsync(
            Me.SessionKey, new TeamMemberRankUpdateRequest(Me, asker, MemberRank.Member));
        // These three results settle the request: the player was accepted, does not exist, or is
        // in another team. After another error, such as TransactionFail, the message stays in the
        // chat and the leader can try again.
        if (result.error is not (None or NotExistUserID or AlreadyHasJoinedTeam)) return result;
        // Tells the asker yes or no and deletes the request. The error is returned after this, so
        // a caller can get AlreadyHasJoinedTeam although the request has gone from the chat.
        await AnswerJoinRequestAsync(chatMessage, result.error == None);
        if (result.error != None) return result;
        // In their name, which is how they hear of it.
        await KestromChatServerConnector.SendChatAsync(
            Me.MyTeamId, asker, name, ChatType.System, Me.GetMemberAcceptedSystemMessage(name, Me.MyUserName), ChatSubType.AcceptJoin);
        // The second message is in the name of the one who accepted and announces the new member
        // to the room.
        await KestromChatServerConnector.SendChatAsync(
            Me.MyTeamId, Me.MyUserId, Me.MyUserName, ChatType.System, Me.GetMemberJoinedSystemMessage(name), ChatSubType.Join);
        return result;
    }

    /// <summary>The request stays where the service still keeps it.</summary>
    public async Task<DBResult> DeclineJoinRequestAsync(ChatMessage chatMessage)
    {
        if (Refusal(needsTeam: false) is not None and var refused) return new(refused);
        var result = await KestromTeamServerConnector.RefuseJoinAsync(Me.SessionKey, new RefuseJoinRequest(Me.MyTeamId, chatMessage.SenderId));
        // NotAwaitingUser means that there is nothing left to refuse, so the message is cleared
        // away as after a success; the caller still gets that error.
        if (result.error is not (None or NotAwaitingUser)) return result;
        AnswerJoinRequestAsync(chatMessage, isAccepted: false).Forget();
        SendLog(TeamLogAction.Decline);
        return result;
    }

    /// <summary>
    /// Sets the given rank without looking at the present one. The local entry follows on success,
    /// and has to be written back because "with" makes a new value. A member who is not in the
    /// local list is left out, and the result stays the same.
    /// </summary>
    async Task<DBResult> ChangeRankAsync(string memberId, MemberRank rank)
    {
        if (Refusal(needsTeam: false) is not None and var refused) return new(refused);
        var result = await KestromTeamServerConnector.UpdateTeamMemberRankAsync(Me.SessionKey, new TeamMemberRankUpdateRequest(Me, memberId, rank));
        if (result.error == None && TeamData.Members is { } members && members.TryGetValue(memberId, out var member))
            members[memberId] = member with { Rank = rank };
        return result;
    }

    async Task AnswerJoinRequestAsync(ChatMessage request, bool isAccepted)
    {
        // Kept because MyTeamId can change during the first await, for example through a refresh;
        // the deletion must go to the room that was answered.
        var teamId = Me.MyTeamId;
        await KestromChatServerConnector.ResponsePrivateTeamEnterAsync(teamId, request.SenderId, isAccepted);
        await KestromChatServerConnector.DeleteChatAsync(teamId, request.UId);
    }
}
