namespace KestromPlatform.Corvin.Database.DromelServer;

// What the game says to the chat. Names and order are the protocol's.

public readonly record struct SendInfo(string? userId);
public readonly record struct EnterTeamChatRequestData(string? teamId, string? userId, string? userName);
public readonly record struct LeaveTeamChatRequestData(string? teamId, string? userId, string? userName);
public readonly record struct JoinPrivateTeamResultRequest(string? teamId, bool result, string? requestUserId);
public readonly record struct RequestHeartData(string? teamId, string type, string? requestUserId, string? requestUserName, string? message);
public readonly record struct ChatRequestData(string? teamId, string type, string subType, string? userId, string? userName, string? message);
public readonly record struct DeleteChatRequestData(string? teamId, string? chatId);
public readonly record struct ChatLogRequestData(string? teamId);
public readonly record struct KickRequestData(string? teamId, string? userId);
public readonly record struct HeartListRequestData(string? userId);
public readonly record struct HeartMessageReceivedData(string? userId);
public readonly record struct HeartSendData(string? teamId, string? requestUserId, string? senderUserId, string? senderUserName, string? chatId);
