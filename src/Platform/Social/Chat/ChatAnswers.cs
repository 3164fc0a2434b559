namespace KestromPlatform.Corvin.Database.DromelServer;

// What the chat says to the game. Names are the protocol's.

public record struct ConnectData(string? sid);
public record struct RequestInfoResponseData(string? cid);
public record struct EnterTeamResultResponseData(bool result);
public record struct LeaveTeamResultResponseData(bool result);
/// <summary>A message as the server keeps it; `extra` is a text that holds a `ChatExtraData`.</summary>
public record struct ChatLogData(string? _id, string? teamId, string? type, string? subType, string? userId, string? userName,
    string? context, string? extra, List<string>? senders, DateTime createdAt, DateTime updatedAt);
public record struct ChatExtraData(List<string>? sender);
public record struct HeartData(string? _id, string? userId, string? senderName);
public record struct HeartReceivedData(string? userName);
public record struct RaiseHeartCountReceivedData(string? teamId, string? requestUserId, string? senderUserId, string? type);
public record struct DeleteChatResponseData(string? chatId);
public record struct KickData(string? userId);
