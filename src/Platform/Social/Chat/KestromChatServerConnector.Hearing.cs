using KestromPlatform.Corvin.Database.DromelServer.Parser;
using static KestromPlatform.Corvin.Database.DromelServer.KestromChatConstants;
using static KestromPlatform.Corvin.Database.DromelServer.KestromChatDataConverter;

namespace KestromPlatform.Corvin.Database.DromelServer;

// What the server says.
public static partial class KestromChatServerConnector
{
    sealed partial class State
    {
        public ChatMessageChangedEventHandler? ChatMessageAdded;
        public ChatMessageListChangedEventHandler? ChatMessageListUpdated;
        public OnlineHeartReceivedEventHandler? OnlineHeartReceived;
        public OfflineHeartReceivedEventHandler? OfflineHeartReceived;
        public HeartCountRaisedEventHandler? HeartCountRaised;
        public SimpleEventHandler? TeamInvited, ChatMessageDeleted, KickedRequested;
        public SocketStatusEventHandler? SocketStatusChanged;
    }

    /// <summary>In the player's own team.</summary>
    public static event ChatMessageChangedEventHandler ChatMessageAdded
    {
        add => My.ChatMessageAdded += value;
        remove => My.ChatMessageAdded -= value;
    }

    /// <summary>Everything that was said before.</summary>
    public static event ChatMessageListChangedEventHandler ChatMessageListUpdated
    {
        add => My.ChatMessageListUpdated += value;
        remove => My.ChatMessageListUpdated -= value;
    }

    /// <summary>A team has let the player in.</summary>
    public static event SimpleEventHandler TeamInvited { add => My.TeamInvited += value; remove => My.TeamInvited -= value; }
    public static event SimpleEventHandler ChatMessageDeleted { add => My.ChatMessageDeleted += value; remove => My.ChatMessageDeleted -= value; }
    /// <summary>The team has sent the player away.</summary>
    public static event SimpleEventHandler KickedRequested { add => My.KickedRequested += value; remove => My.KickedRequested -= value; }
    public static event OnlineHeartReceivedEventHandler OnlineHeartReceived
    {
        add => My.OnlineHeartReceived += value;
        remove => My.OnlineHeartReceived -= value;
    }

    /// <summary>Those that came while the player was away.</summary>
    public static event OfflineHeartReceivedEventHandler OfflineHeartReceived
    {
        add => My.OfflineHeartReceived += value;
        remove => My.OfflineHeartReceived -= value;
    }

    /// <summary>Somebody in the team has given a heart.</summary>
    public static event HeartCountRaisedEventHandler HeartCountRaised { add => My.HeartCountRaised += value; remove => My.HeartCountRaised -= value; }

    public static event SocketStatusEventHandler SocketStatusChanged
    {
        add => My.SocketStatusChanged += value;
        remove => My.SocketStatusChanged -= value;
    }

    static string MyTeamId => My.corvin?.MyTeamId ?? "";
    static bool HasTeam => !string.IsNullOrWhiteSpace(MyTeamId);

    static void Subscribe(EventSocket socket)
    {
        On<RequestInfoResponseData>(RequestInfoEvent, OnRequestInfoEvent);
        On<EnterTeamResultResponseData>(EnterTeamResultEvent, OnEnterTeamResultEvent);
        On<LeaveTeamResultResponseData>(LeaveTeamResultEvent, OnLeaveTeamResultEvent);
        On<ChatLogData>(ChatEvent, OnChatEvent);
        On<List<ChatLogData>>(ChatLogEvent, OnChatLogEvent);
        On<HeartReceivedData>(HeartReceiveEvent, OnHeartReceived);
        On<RaiseHeartCountReceivedData>(RaiseHeartCountEvent, OnRaiseHeartCountEvent);
        On<List<HeartData>>(HeartMessageEvent, OnHeartMessageEvent);
        On<DeleteChatResponseData>(DeleteChatEvent, OnDeleteChatEvent);
        On<KickData>(KickEvent, OnKickEvent);
        On<ConnectData>(EventSocket.Connect, OnConnected);
        On<SocketError>(EventSocket.Error, OnError);
        socket.On(EventSocket.Disconnect, OnDisconnected);

        void On<T>(string eventName, Action<T?> handler) => socket.On<T>(eventName, told =>
        {
            Debugger.Verbose($"KestromChatServerConnector :: {handler.Method.Name} response");
            handler(told);
        });
    }

    static void OnConnected(ConnectData reply)
    {
        Debugger.Assert(!string.IsNullOrEmpty(reply.sid), "KestromChatServerConnector :: OnConnected : sid is null");
        My.SocketStatusChanged?.Invoke(SocketStatusEvent.Connected);
    }

    static void OnDisconnected()
    {
        Debugger.Verbose("KestromChatServerConnector :: OnDisconnected");
        My.SocketStatusChanged?.Invoke(SocketStatusEvent.Disconnected);
    }

    static void OnError(SocketError? error)
    {
        if (error is { code: not 0 }) Debugger.Error($"KestromChatServerConnector :: OnError, error : {error}");
        else Debugger.Warning($"KestromChatServerConnector :: OnError, Not Critical error : {error}");
    }

    /// <summary>The one answer that does not wait, since all others wait for it.</summary>
    static void OnRequestInfoEvent(RequestInfoResponseData question)
    {
        Debugger.Assert(!string.IsNullOrEmpty(question.cid), "KestromChatServerConnector :: OnRequestInfoEvent : cid is null");
        My.socketManager?.Socket.Emit(ResponseInfoEvent, new SendInfo(MyUserId));
        My.registered = Frame.Number;
    }

    static void OnEnterTeamResultEvent(EnterTeamResultResponseData reply) =>
        Debugger.Verbose($"KestromChatServerConnector :: OnEnterTeamResultEvent isSuccess:{reply.result}");

    static void OnLeaveTeamResultEvent(LeaveTeamResultResponseData reply)
    {
        Debugger.Verbose($"KestromChatServerConnector :: OnLeaveTeamResultEvent isSuccess: {reply.result}");
        ClearTeamChatCache();
    }

    /// <summary>Without a team, only being let into one is of interest: it is said in the player's own name.</summary>
    static void OnChatEvent(ChatLogData chatLog)
    {
        var message = ConvertChatLogDataToChatMessage(chatLog);
        if (HasTeam)
        {
            if (message.TeamId == MyTeamId) My.ChatMessageAdded?.Invoke(message);
        }
        else if (message.SenderId == MyUserId && message.Type == ChatType.System) My.TeamInvited?.Invoke(message.TeamId);
    }

    static void OnChatLogEvent(List<ChatLogData>? chatLogDataList)
    {
        Debugger.Assert(chatLogDataList != null, "KestromChatServerConnector :: OnChatLogEvent : chatLogDataList is null");
        // That of a team which the player has left meanwhile comes too late.
        if (chatLogDataList == null || (chatLogDataList.Count > 0 && chatLogDataList.TrueForAll(log => log.teamId != MyTeamId))) return;
        My._chatLogUpdated = true;
        My.ChatMessageListUpdated?.Invoke(ReadLog(chatLogDataList));
    }

    /// <summary>As far as it can be read.</summary>
    static List<ChatMessage> ReadLog(List<ChatLogData> logs)
    {
        var messages = new List<ChatMessage>();
        try
        {
            foreach (var log in logs)
            {
                var senders = string.IsNullOrEmpty(log.extra) ? log.senders : Json.Read<ChatExtraData>(log.extra).sender;
                messages.Add(ConvertChatLogDataToChatMessage(log with { senders = senders }));
            }
        }
        catch (Exception e)
        {
            Debugger.Assert(false, $"KestromChatServerConnector::OnChatLogEvent Exception Occured:{e.Message}");
        }
        return messages;
    }

    static void OnHeartMessageEvent(List<HeartData>? hearts) => My.OfflineHeartReceived?.Invoke(hearts ?? []);

    static void OnHeartReceived(HeartReceivedData heart)
    {
        if (HasTeam) My.OnlineHeartReceived?.Invoke(new HeartData("", "", heart.userName));
    }

    static void OnRaiseHeartCountEvent(RaiseHeartCountReceivedData raised)
    {
        if (HasTeam) My.HeartCountRaised?.Invoke(raised.requestUserId, raised.senderUserId);
    }

    static void OnDeleteChatEvent(DeleteChatResponseData deleted)
    {
        if (HasTeam) My.ChatMessageDeleted?.Invoke(deleted.chatId);
    }

    static void OnKickEvent(KickData kicked)
    {
        if (!HasTeam || kicked.userId != MyUserId) return;
        ClearTeamChatCache();
        My.KickedRequested?.Invoke(kicked.userId);
    }
}
