/*
 * Lets players ask their team for hearts, send them and receive them. A request is a chat message
 * of type HeartRequest in Chats, and the senders are counted in its HeartSenderIdList.
 * SendHeartAsync sends through the connector and then waits for OnHeartCountRaised to set
 * _isHeartRaised; both therefore depend on the chat events being listened to. Hearts for the
 * player come in online or offline and end in Receive, which hands them to Me.
 */
using KestromPlatform.Corvin.Database.DromelServer;
using KestromPlatform.Corvin.TeamLog;
using static KestromPlatform.Corvin.DBErrorCode;

namespace KestromPlatform.Corvin;

// Players of a team give each other lives.
public sealed partial class TeamDBController
{
    /// <summary>A request that so many have answered is done.</summary>
    const int EnoughHearts = 5;
    /// <summary>Seconds of the game that the chat has to confirm a heart.</summary>
    const float LongestConfirmation = 2;

    /// <summary>The chat has confirmed the player's last heart.</summary>
    bool _isHeartRaised;

    /// <summary>A new request takes the place of an earlier one.</summary>
    public async Task<DBResult> RequestHeartAsync()
    {
        if (Refusal(needsTeam: true) is not None and var refused) return new(refused);
        // The lookup in Chats happens during this call, before the new request is sent, so it
        // finds the earlier request and cannot hit the new one.
        DeleteHeartRequestAsync(Me.MyUserId).Forget();
        var isSent = await KestromChatServerConnector.RequestHeartAsync(
            Me.MyTeamId, Me.MyUserId, Me.MyUserName, ChatType.HeartRequest, Me.GetHeartRequestSystemMessage(Me.MyUserName));
        if (!isSent) return new(TransactionFail);
        SendLog(TeamLogAction.Ask_Lives);
        Me.AfterRequestHeart();
        return new(None);
    }

    public async Task<DBResult> SendHeartAsync(ChatMessage heartMessage)
    {
        if (Refusal(needsTeam: true) is not None and var refused) return new(refused);
        if (!await KestromChatServerConnector.SendHeartAsync(Me.MyTeamId, heartMessage.SenderId)) return new(TransactionFail);
        // Cleared so that the confirmation of an earlier heart does not end the wait for this one.
        _isHeartRaised = false;
        if (!await Frame.Until(() => _isHeartRaised, LongestConfirmation))
        {
            Debugger.Warning("TeamDBController :: SendHeartAsync : TimeoutException");
            // The heart was sent, so a missing confirmation is no failure: it is counted here as
            // if it had come, and the room is entered anew by force.
            OnHeartCountRaised(heartMessage.SenderId, Me.MyUserId);
            KestromChatServerConnector.EnterTeamChatAsync(Me.MyTeamId, isForceEnter: true).Forget();
        }
        // Raised before the upload, which reads HelpCount when it builds its request.
        Me.HelpCount++;
        UploadHelpCountAsync().Forget();
        SendLog(TeamLogAction.Help);
        Me.AfterSendHeart();
        return new(None);
    }

    /// <summary>An empty one when that player asks for none.</summary>
    public ChatMessage GetHeartMessage(string? userId) => Chats.Find(message => IsHeartRequest(message, userId));

    static bool IsHeartRequest(ChatMessage message, string? userId) => message.Type == ChatType.HeartRequest && message.SenderId == userId;

    /// <summary>
    /// Without a request the found message is empty and has no UId, so there is nothing to delete
    /// and a finished task is returned.
    /// </summary>
    Task DeleteHeartRequestAsync(string? userId) => GetHeartMessage(userId).UId is { Length: > 0 } chatId
        ? KestromChatServerConnector.DeleteChatAsync(Me.MyTeamId, chatId)
        : Task.CompletedTask;

    void OnHeartCountRaised(string? requestUserId, string? senderUserId)
    {
        Debugger.Assert(!string.IsNullOrEmpty(requestUserId), "TeamDBController :: OnHeartCountRaised : requestUserId is null or empty");
        Debugger.Assert(!string.IsNullOrEmpty(senderUserId), "TeamDBController :: OnHeartCountRaised : senderUserId is null or empty");
        if (string.IsNullOrEmpty(requestUserId) || string.IsNullOrEmpty(senderUserId)) return;
        Debugger.Verbose($"TeamDBController :: OnHeartCountRaised requestUserId:{requestUserId}, senderUserId: {senderUserId}");
        // If the request has left Chats, nothing is counted and _isHeartRaised is not set either.
        var index = Chats.FindIndex(message => IsHeartRequest(message, requestUserId));
        if (index < 0) return;
        if (senderUserId == Me.MyUserId) _isHeartRaised = true;
        // One whose confirmation came too late was counted without it.
        var senders = Chats[index].HeartSenderIdList!;
        // A sender counts once. With four senders, a repeated one leaves four and the request
        // stays; a new one makes five, which reaches EnoughHearts and removes it.
        if (!senders.Contains(senderUserId)) senders.Add(senderUserId);
        if (senders.Count >= EnoughHearts) Chats.RemoveAt(index);
        OnChatMessageListUpdated(Chats);
    }

    void OnOnlineHeartReceived(HeartData heart)
    {
        Debugger.Assert(!string.IsNullOrEmpty(heart.senderName), "TeamDBController :: OnOnlineHeartReceived : senderName can't be null or empty");
        if (!string.IsNullOrEmpty(heart.senderName)) Receive(heart);
    }

    void OnOfflineHeartReceived(List<HeartData> heartDataList)
    {
        Debugger.Verbose($"TeamDBController :: OnHeartReceived Received heart count: {heartDataList.Count}");
        heartDataList.ForEach(Receive);
        // Confirmed after the whole list has been handed over; an exception on the way leaves it
        // unconfirmed.
        KestromChatServerConnector.HeartMessageReceiveOk(Me.MyUserId).Forget();
    }

    void Receive(HeartData heart)
    {
        Me.AfterReceiveHeart(heart.senderName);
        Me.AfterReceiveHeart(new Heart { Id = heart._id, SenderUserId = heart.userId, SenderName = heart.senderName });
    }
}
