using static KestromPlatform.Corvin.Database.DromelServer.KestromChatConstants;

namespace KestromPlatform.Corvin.Database.DromelServer;

/// <summary>Between the chat's protocol and what the game keeps.</summary>
public static class KestromChatDataConverter
{
    public static ChatMessage ConvertChatLogDataToChatMessage(ChatLogData chatLog)
    {
        var type = ConvertChatTypeStringToChatType(chatLog.type);
        Debugger.Assert(type != ChatType.None, "KestromChatDataConverter :: ConvertChatLogDataToChatMessage : ChatType is not expected type");
        return new ChatMessage
        {
            SendTime = chatLog.createdAt,
            UId = chatLog._id,
            SenderId = chatLog.userId,
            TeamId = chatLog.teamId,
            Sender = chatLog.userName,
            Message = chatLog.context,
            Type = type,
            SubType = ConvertChatSubTypeStringToChatSubType(chatLog.subType),
            HeartSenderIdList = chatLog.senders ?? [],
        };
    }

    public static string ConvertChatTypeToChatTypeString(ChatType type) => type switch
    {
        ChatType.Normal => NormalMessageType,
        ChatType.System => SystemMessageType,
        ChatType.HeartRequest => HeartMessageType,
        ChatType.JoinRequest => JoinMessageType,
        ChatType.Kicked => KickMessageType,
        ChatType.Event => EventMessageType,
        ChatType.Gift => GiftMessageType,
        _ => UnknownMessageType,
    };

    public static string ConvertChatSubTypeToChatSubTypeString(ChatSubType subType) => subType switch
    {
        ChatSubType.Join => JoinSubType,
        ChatSubType.Leave => LeaveSubType,
        ChatSubType.Kicked => KickedSubType,
        ChatSubType.AcceptJoin => AcceptJoinSubType,
        ChatSubType.Promote => PromoteSubType,
        ChatSubType.Demote => DemoteSubType,
        _ => DefaultSubType,
    };

    static ChatType ConvertChatTypeStringToChatType(string? type) =>
        Enum.GetValues<ChatType>().FirstOrDefault(known => ConvertChatTypeToChatTypeString(known) == type);

    static ChatSubType ConvertChatSubTypeStringToChatSubType(string? subType) =>
        Enum.GetValues<ChatSubType>().FirstOrDefault(known => ConvertChatSubTypeToChatSubTypeString(known) == subType);
}
