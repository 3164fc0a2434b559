using KestromPlatform.Corvin.Database.DromelServer.Parser;

namespace KestromPlatform.Corvin.Database.DromelServer;

/// <summary>The line to the chat of the teams. The server asks first who the player is; until they have answered, everything else waits.</summary>
public static partial class KestromChatServerConnector
{
    sealed partial class State
    {
        public SocketManager? socketManager;
        public Corvin? corvin;
        public float? TimeoutSec;
        /// <summary>The frame in which the server heard on this line who the player is. What has waited for it leaves in later ones, so that
        /// all of it keeps its order.</summary>
        public int? registered;
        public bool _connecting;
        /// <summary>It has told what was said before.</summary>
        public bool _chatLogUpdated;
        public readonly List<string> EnteredTeamList = [];
    }

    static State My => Run.Get<State>();

    /// <summary>Seconds to wait for the line, and with whatever is to be sent.</summary>
    static float TimeoutSec => My.TimeoutSec ??= CorvinConfig.TimeOutSecond;

    public static bool Initialized => My.corvin != null;
    public static bool Connected => My.socketManager?.IsOpen == true;

    public static void Init(Corvin? corvin)
    {
        if (corvin == null)
        {
            Debugger.Verbose("KestromChatServerConnector :: Init failed, corvin is null");
            throw new ArgumentException("corvin is null");
        }
        My.corvin = corvin;
    }

    /// <summary>True when the line is open. One that is not open in time may still open later.</summary>
    public static async Task<bool> ConnectAsync()
    {
        if (Connected)
        {
            Debugger.Verbose("KestromChatServerConnector :: ConnectAsync : passed, already connected");
            return true;
        }
        if (My._connecting)
        {
            Debugger.Warning("KestromChatServerConnector :: ConnectAsync : cancelled, already connecting");
            return false;
        }
        My._connecting = true;
        try
        {
            InitSocketIO();
            if (!await Frame.Until(() => Connected, TimeoutSec)) throw new TimeoutException("The chat does not answer");
            return true;
        }
        catch (Exception e)
        {
            Debugger.Error($"KestromChatServerConnector :: ConnectAsync, error : {e.Message}");
            return false;
        }
        finally { My._connecting = false; }
    }

    public static Task<bool> DisconnectAsync()
    {
        if (My.socketManager is { } socketManager)
        {
            My.socketManager = null;
            socketManager.Close();
        }
        else Debugger.Verbose("KestromChatServerConnector :: DisconnectAsync : passed, already disconnected");
        return Task.FromResult(true);
    }

    /// <summary>The server has to ask again who the player is.</summary>
    public static void ClearAllCache()
    {
        My.registered = null;
        ClearTeamChatCache();
    }

    public static void ClearTeamChatCache()
    {
        My._chatLogUpdated = false;
        My.EnteredTeamList.Clear();
    }

    static void InitSocketIO()
    {
        if (My.corvin is not { } corvin) throw new InvalidOperationException("InitSocketIO must be called after Init");
        if (My.socketManager != null)
        {
            Debugger.Warning("KestromChatServerConnector :: InitSocketIO socketManager is not null");
            return;
        }
        if (string.IsNullOrEmpty(corvin.MyUserId)) throw new InvalidOperationException("InitSocketIO UserId is null or empty");
        if (string.IsNullOrEmpty(CorvinConfig.ChatUrl)) throw new InvalidOperationException("InitSocketIO chatUrl is null or empty");
        ClearAllCache();
        My.socketManager = new SocketManager(new Uri(CorvinConfig.ChatUrl + "/socket/"), new SocketJsonParser(), new SocketOptions
        {
            ConnectTimeout = TimeoutSec,
            // By the id alone anybody could be anybody.
            Headers = () => new() { ["apiKey"] = My.corvin?.SessionKey ?? "" },
        });
        Subscribe(My.socketManager.Socket);
        My.socketManager.Open();
    }
}
