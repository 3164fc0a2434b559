namespace KestromPlatform.Corvin.Database.DromelServer;

public delegate void ChatMessageChangedEventHandler(ChatMessage chatMessage);
public delegate void ChatMessageListChangedEventHandler(List<ChatMessage> chatMessageList);
public delegate void OnlineHeartReceivedEventHandler(HeartData heartData);
public delegate void OfflineHeartReceivedEventHandler(List<HeartData> heartDataList);
public delegate void HeartCountRaisedEventHandler(string? requestUserId, string? senderUserId);
public delegate void SocketStatusEventHandler(SocketStatusEvent value);
public delegate void SimpleEventHandler(string? value);
