/*
 * Ties the controller to the chat server: it opens the line, enters the rooms, sends and deletes
 * messages, and keeps Chats in step with what the server reports. ListenToChat has to run first,
 * as the connector's events reach the handlers here through it. When the line opens,
 * OnSocketStatusChanged enters the rooms and then tells the outside subscribers. Messages arrive
 * through the OnChatMessage handlers, which change Chats and pass it on through
 * OnMyChatValueChanged. News of a kick or an invitation leads to a fresh read from the team
 * service.
 */
using KestromPlatform.Corvin.Database.DromelServer;
using KestromPlatform.Corvin.TeamLog;
using static KestromPlatform.Corvin.DBErrorCode;

namespace KestromPlatform.Corvin;

// The chat of the team. What the player says comes back from the server and is shown then.
public sealed partial class TeamDBController
{
    /// <summary>
    /// True while ConnectAsync is under way; it keeps a second attempt from starting beside the
    /// first.
    /// </summary>
    bool socketConnecting;
    Action? socketConnectedAction, socketDisconnectedAction;

    /// <summary>
    /// Handlers are stored in the object that Instance gives at that moment, so they have to be
    /// removed while the same object is in place.
    /// </summary>
    public static event Action OnSocketConnectedAction
    {
        add => Instance.socketConnectedAction += value;
        remove => Instance.socketConnectedAction -= value;
    }

    public static event Action OnSocketDisconnectedAction
    {
        add => Instance.socketDisconnectedAction += value;
        remove => Instance.socketDisconnectedAction -= value;
    }

    public bool IsSocketConnected => KestromChatServerConnector.Connected;

    /// <summary>Opens the chat; from then on it comes back by itself when the line breaks.</summary>
    public async Task<bool> ManuallyConnectSocketAsync()
    {
        // Nothing is awaited between this check and setting the flag, so a second call made while
        // the first one waits is turned away with false. That false does not mean that the line
        // failed to open.
        if (socketConnecting || !Initialized)
        {
            var reason = socketConnecting ? "already called" : "Initialized false";
            Debugger.Warning($"TeamDBController :: ManuallyConnectSocketAsync rejected, {reason}");
            return false;
        }
        Debugger.Verbose("TeamDBController :: ManuallyConnectSocketAsync connecting...");
        socketConnecting = true;
        // The flag has to fall even when ConnectAsync throws; otherwise later attempts would be
        // rejected as "already called".
        try
        {
            var isOpen = await KestromChatServerConnector.ConnectAsync();
            Debugger.Verbose($"TeamDBController :: ManuallyConnectSocketAsync connecting result:{isOpen}");
            return isOpen;
        }
        finally { socketConnecting = false; }
    }

    /// <summary>The chat stays open until the game ends.</summary>
    public Task<bool> ManuallyDisconnectSocketAsync()
    {
        if (socketConnecting) Debugger.Verbose("TeamDBController :: ManuallyDisconnectSocketAsync");
        return Task.FromResult(false);
    }

    /// <summary>
    /// Cuts nothing, and says so with false.
    /// </summary>
    public bool ManuallyAbortSocket() => false;

    /// <summary>Enters the rooms of the player's team and of those that they wait for.</summary>
    public void ConnectChatRoom()
    {
        // The calls are started without waiting for them, so a room that fails to open does not
        // hold up the others. For teams still waited for, the room is entered but no chat log is
        // requested.
        foreach (var teamId in pendingTeamIdList) KestromChatServerConnector.EnterTeamChatAsync(teamId, isForceEnter: false).Forget();
        if (!string.IsNullOrEmpty(Me.MyTeamId)) EnterMyRoomAsync(Me.MyTeamId, isForced: false).Forget();
    }

    /// <summary>Everything that was said, anew.</summary>
    public void RequestAllChatLog()
    {
        if (!string.IsNullOrEmpty(Me.MyTeamId)) EnterMyRoomAsync(Me.MyTeamId, isForced: true).Forget();
    }

    public async Task<DBResult> SendNormalChatMessageAsync(string message)
    {
        // The pattern lets None through; another value is bound to refused and becomes the result
        // before anything is sent.
        if (Refusal(needsTeam: true) is not None and var refused) return new(refused);
        var isSent = await KestromChatServerConnector.SendChatAsync(
            Me.MyTeamId, Me.MyUserId, Me.MyUserName, ChatType.Normal, message, ChatSubType.None);
        if (isSent) SendLog(TeamLogAction.Chat);
        return ResultOf(isSent);
    }

    public async Task<DBResult> SendChatMessageAsync(
        string teamId, string userId, string userName, ChatType chatType, string message, ChatSubType chatSubType)
    {
        // The room is named by the caller, so the player needs no team of their own here.
        if (Refusal(needsTeam: false) is not None and var refused) return new(refused);
        return ResultOf(await KestromChatServerConnector.SendChatAsync(teamId, userId, userName, chatType, message, chatSubType));
    }

    public async Task<DBResult> DeleteChatMessageAsync(string teamId, string chatId)
    {
        if (Refusal(needsTeam: false) is not None and var refused) return new(refused);
        return ResultOf(await KestromChatServerConnector.DeleteChatAsync(teamId, chatId));
    }

    /// <summary>
    /// The connector tells only whether it worked, so a failure of whatever kind becomes
    /// TransactionFail.
    /// </summary>
    static DBResult ResultOf(bool isSent) => new(isSent ? None : TransactionFail);

    async Task EnterMyRoomAsync(string teamId, bool isForced)
    {
        await KestromChatServerConnector.EnterTeamChatAsync(teamId, isForced);
        // The log is requested once the room is entered. With hasChatRequestTrouble set,
        // ConnectChatRoom (isForced false) enters without requesting it, while RequestAllChatLog
        // (isForced true) still gets it.
        if (isForced || !TestOption.hasChatRequestTrouble) await KestromChatServerConnector.RequestAllChatLogAsync(teamId, isForced);
    }

    /// <summary>
    /// Has to match StopListeningToChat line by line: a handler missing there would go on running
    /// after the stop. Calling this twice without a stop between would run the handlers twice for
    /// one event.
    /// </summary>
    void ListenToChat()
    {
        KestromChatServerConnector.OnlineHeartReceived += OnOnlineHeartReceived;
        KestromChatServerConnector.OfflineHeartReceived += OnOfflineHeartReceived;
        KestromChatServerConnector.KickedRequested += OnKickedRequested;
        KestromChatServerConnector.TeamInvited += OnTeamInvited;
        KestromChatServerConnector.ChatMessageAdded += OnChatMessageAdded;
        KestromChatServerConnector.ChatMessageDeleted += OnChatMessageRemoved;
        KestromChatServerConnector.ChatMessageListUpdated += OnChatMessageListUpdated;
        KestromChatServerConnector.HeartCountRaised += OnHeartCountRaised;
        KestromChatServerConnector.SocketStatusChanged += OnSocketStatusChanged;
    }

    void StopListeningToChat()
    {
        KestromChatServerConnector.OnlineHeartReceived -= OnOnlineHeartReceived;
        KestromChatServerConnector.OfflineHeartReceived -= OnOfflineHeartReceived;
        KestromChatServerConnector.KickedRequested -= OnKickedRequested;
        KestromChatServerConnector.TeamInvited -= OnTeamInvited;
        KestromChatServerConnector.ChatMessageAdded -= OnChatMessageAdded;
        KestromChatServerConnector.ChatMessageDeleted -= OnChatMessageRemoved;
        KestromChatServerConnector.ChatMessageListUpdated -= OnChatMessageListUpdated;
        KestromChatServerConnector.HeartCountRaised -= OnHeartCountRaised;
        KestromChatServerConnector.SocketStatusChanged -= OnSocketStatusChanged;
    }

    /// <summary>
    /// Runs on a reconnect as well, so the rooms are entered again each time the line opens.
    /// Subscribers are told after the entering has been started, not after it is done. On a
    /// disconnect the connector's caches are cleared, but Chats is left as it is; other states are
    /// just logged.
    /// </summary>
    void OnSocketStatusChanged(SocketStatusEvent status)
    {
        Debugger.Verbose($"TeamDBController :: OnSocketStatusChanged : {status}");
        if (status == SocketStatusEvent.Connected)
        {
            if (Me.EnableHeartSystem) KestromChatServerConnector.CheckHeartMessageAsync(Me.MyUserId).Forget();
            ConnectChatRoom();
            socketConnectedAction?.Invoke();
        }
        else if (status == SocketStatusEvent.Disconnected)
        {
            KestromChatServerConnector.ClearAllCache();
            socketDisconnectedAction?.Invoke();
        }
    }

    void OnChatMessageAdded(ChatMessage chatMessage)
    {
        Debugger.Assert(!string.IsNullOrEmpty(chatMessage.UId), "TeamDBController :: OnChatMessageAdded chatMessage.UId can't be null");
        // A message can be reported more than once. If "a1" is already in Chats, a second "a1" is
        // dropped and nobody is notified.
        if (string.IsNullOrEmpty(chatMessage.UId) || Chats.Exists(known => known.UId == chatMessage.UId)) return;
        Chats.Add(chatMessage);
        OnMyChatValueChanged.ThrottleInvoke(Chats);
    }

    /// <summary>
    /// Replaces the chat instead of merging: what the new list lacks is gone from Chats.
    /// OnHeartCountRaised also calls this with Chats itself, to announce a change it has made
    /// there.
    /// </summary>
    void OnChatMessageListUpdated(List<ChatMessage> chatMessages)
    {
        Debugger.Verbose($"TeamDBController :: OnChatMessageListUpdated count: {chatMessages.Count}");
        Chats = chatMessages;
        OnMyChatValueChanged.ThrottleInvoke(Chats);
    }

    void OnChatMessageRemoved(string? chatId)
    {
        Debugger.Assert(!string.IsNullOrEmpty(chatId), "TeamDBController :: OnChatMessageRemoved : chatId can't be null or empty");
        if (string.IsNullOrEmpty(chatId)) return;
        // An unknown id removes nothing and does no harm; subscribers are notified all the same.
        var removeCount = Chats.RemoveAll(message => message.UId == chatId);
        Debugger.Verbose($"TeamDBController :: OnChatMessageRemoved chatId: {chatId}, removeCount:{removeCount}");
        OnMyChatValueChanged.ThrottleInvoke(Chats);
    }

    void OnKickedRequested(string? kickedUserId)
    {
        Debugger.Verbose($"TeamDBController :: OnKickedRequested kickedUserId: {kickedUserId}");
        // Has to come before the refresh, which empties MyTeamId once the service answers that the
        // player is in no team.
        KestromChatServerConnector.LeaveTeamChatAsync(Me.MyTeamId).Forget();
        UpdateMyInfoAsync().Forget();
    }

    void OnTeamInvited(string? teamId)
    {
        Debugger.Verbose($"TeamDBController :: OnTeamInvited teamId: {teamId}");
        // The event itself changes nothing here; rank, team and rooms follow from what the refresh
        // reads.
        UpdateMyInfoAsync().Forget();
    }
}
