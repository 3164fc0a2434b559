using System.Runtime.CompilerServices;
using static KestromPlatform.Corvin.Database.DromelServer.KestromChatConstants;
using static KestromPlatform.Corvin.Database.DromelServer.KestromChatDataConverter;

namespace KestromPlatform.Corvin.Database.DromelServer;

// What the player says. True: it has left, or there was nothing to say.
public static partial class KestromChatServerConnector
{
    static string? MyUserId => My.corvin?.MyUserId;
    static string? MyUserName => My.corvin?.MyUserName;

    /// <summary>Once for each team, unless it is forced.</summary>
    public static async Task<bool> EnterTeamChatAsync(string? teamId, bool isForceEnter)
    {
        if (string.IsNullOrEmpty(teamId))
        {
            Debugger.Warning("KestromChatServerConnector :: EnterTeamChatAsync Rejected, teamId is null or empty");
            return false;
        }
        if (!isForceEnter && My.EnteredTeamList.Contains(teamId))
        {
            Debugger.Verbose("KestromChatServerConnector :: EnterTeamChatAsync already entered");
            return true;
        }
        if (!await EmitStringAsJsonAsync(EnterTeamChatEvent, new EnterTeamChatRequestData(teamId, MyUserId, MyUserName))) return false;
        My.EnteredTeamList.Add(teamId);
        return true;
    }

    public static async Task<bool> LeaveTeamChatAsync(string? teamId)
    {
        AssertGiven(teamId);
        if (!My.EnteredTeamList.Contains(teamId!)) return true;
        if (!await EmitStringAsJsonAsync(LeaveTeamChatEvent, new LeaveTeamChatRequestData(teamId, MyUserId, MyUserName))) return false;
        My.EnteredTeamList.Remove(teamId!);
        return true;
    }

    public static Task<bool> ResponsePrivateTeamEnterAsync(string? teamId, string? requestUserId, bool result)
    {
        AssertGiven(teamId);
        AssertGiven(requestUserId);
        return EmitStringAsJsonAsync(JoinPrivateTeamResultEvent, new JoinPrivateTeamResultRequest(teamId, result, requestUserId));
    }

    public static Task<bool> SendChatAsync(
        string? teamId, string? userId, string? userName, ChatType chatType, string? message, ChatSubType chatSubType)
    {
        AssertGiven(teamId);
        AssertGiven(userId);
        AssertGiven(userName);
        Debugger.Assert(chatType != ChatType.None, "KestromChatServerConnector :: SendChatAsync : chatType is None");
        AssertGiven(message);
        return EmitStringAsJsonAsync(ChatEvent, new ChatRequestData(
            teamId, ConvertChatTypeToChatTypeString(chatType), ConvertChatSubTypeToChatSubTypeString(chatSubType), userId, userName, message));
    }

    public static Task<bool> DeleteChatAsync(string? teamId, string? chatId)
    {
        AssertGiven(teamId);
        AssertGiven(chatId);
        return EmitStringAsJsonAsync(DeleteChatEvent, new DeleteChatRequestData(teamId, chatId));
    }

    /// <summary>Once for each line, unless it is forced.</summary>
    public static Task<bool> RequestAllChatLogAsync(string? teamId, bool forceRequest)
    {
        AssertGiven(teamId);
        return string.IsNullOrEmpty(teamId) || (My._chatLogUpdated && !forceRequest)
            ? Task.FromResult(false)
            : EmitStringAsJsonAsync(ChatLogEvent, new ChatLogRequestData(teamId));
    }

    public static Task<bool> KickAsync(string? teamId, string? kickedUserId)
    {
        AssertGiven(teamId);
        AssertGiven(kickedUserId);
        return EmitStringAsJsonAsync(KickEvent, new KickRequestData(teamId, kickedUserId));
    }

    public static Task<bool> RequestHeartAsync(string? teamId, string? userId, string? userName, ChatType chatType, string? message)
    {
        AssertGiven(teamId);
        AssertGiven(userId);
        AssertGiven(userName);
        Debugger.Assert(chatType == ChatType.HeartRequest, "KestromChatServerConnector :: RequestHeartAsync : chatType is not HeartRequest");
        AssertGiven(message);
        return EmitStringAsJsonAsync(RequestHeartEvent, new RequestHeartData(
            teamId, ConvertChatTypeToChatTypeString(chatType), userId, userName, message));
    }

    public static Task<bool> SendHeartAsync(string? teamId, string? requestUserId)
    {
        AssertGiven(teamId);
        AssertGiven(requestUserId);
        return EmitStringAsJsonAsync(SendHeartEvent, new HeartSendData(teamId, requestUserId, MyUserId, MyUserName, chatId: null));
    }

    /// <summary>Asks for the hearts that came while the player was away.</summary>
    public static Task<bool> CheckHeartMessageAsync(string? userId)
    {
        AssertGiven(userId);
        return EmitStringAsJsonAsync(CheckHeartMessageEvent, new HeartListRequestData(userId));
    }

    /// <summary>They have arrived; the server may forget them.</summary>
    public static Task<bool> HeartMessageReceiveOk(string? userId)
    {
        AssertGiven(userId);
        return EmitStringAsJsonAsync(HeartMessageReceiveEvent, new HeartMessageReceivedData(userId));
    }

    static void AssertGiven(string? value, [CallerArgumentExpression(nameof(value))] string name = "", [CallerMemberName] string operation = "") =>
        Debugger.Assert(!string.IsNullOrEmpty(value), $"KestromChatServerConnector :: {operation} : {name} is null or empty");

    /// <summary>Waits for a moment while the line is away. What is said meanwhile leaves in its order, but a frame after the player has entered
    /// their rooms again: nobody would hear it before.</summary>
    static async Task<bool> EmitStringAsJsonAsync(string eventType, object objectData)
    {
        if (My.socketManager == null) return false;
        Debugger.Verbose($"KestromChatServerConnector :: EmitStringAsJSONAsync eventType:{eventType}");
        var wait = eventType == EnterTeamChatEvent ? 0 : 1;
        if (await Frame.Until(() => Connected && My.registered + wait < Frame.Number, TimeoutSec))
        {
            My.socketManager.Socket.Emit(eventType, objectData);
            return true;
        }
        Debugger.Error($"KestromChatServerConnector :: EmitStringAsJSONAsync eventType:{eventType}, error:the chat does not answer");
        return false;
    }
}
