/*
 * Holds the player's team, chat messages and connection state, and announces changes to them
 * through three ThrottleAction events. Initialize takes the game's Corvin, hooks up the chat
 * connector, the network checker and the application events, and sets localInitialized last. Clear
 * unhooks them and empties the state; it also runs when the application quits. Team operations ask
 * Refusal before they begin, which looks at the connection, at readiness and, if wanted, at
 * HasTeam.
 */
using KestromModule.Network;
using KestromPlatform.Base;
using KestromPlatform.Corvin.Database.DromelServer;
using KestromPlatform.Corvin.TestOption;
using KestromPlatform.Thessil;
using static KestromPlatform.Corvin.DBErrorCode;

namespace KestromPlatform.Corvin;

/// <summary>The player's team, its chat and its hearts.</summary>
public sealed partial class TeamDBController : Singleton<TeamDBController>, IApplicationEventListener
{
    const float NotificationDelay = 0.1f;

    readonly ThrottleAction<List<ChatMessage>> myChatValueChanged = new(NotificationDelay);
    readonly ThrottleAction<User, Team> myDataValueChanged = new(NotificationDelay);
    readonly ThrottleAction<bool> connectionChanged = new(NotificationDelay);

    Corvin? corvin;
    /// <summary>
    /// Lets Initialize and Clear each act once in turn; after Clear, Initialize may run again.
    /// </summary>
    bool localInitialized;
    /// <summary>Teams that have not answered yet whether the player may join.</summary>
    List<string> pendingTeamIdList = [];

    public static ThrottleAction<List<ChatMessage>> OnMyChatValueChanged => Instance.myChatValueChanged;
    /// <summary>Told at once.</summary>
    public static ThrottleAction<User, Team> OnMyDataValueChanged => Instance.myDataValueChanged;
    public static ThrottleAction<bool> OnConnectionChanged => Instance.connectionChanged;

    /// <summary>As last read from the service.</summary>
    public Team TeamData { get; set; }
    /// <summary>In the order in which they came.</summary>
    public List<ChatMessage> Chats { get; set; } = [];
    /// <summary>The network can be reached.</summary>
    public bool IsConnected { get; set; }
    public TeamDBTestOption TestOption { get; set; }

    public bool Initialized => localInitialized && ThessilHelper.IsReady;
    /// <summary>
    /// Refusal reports NoInternetConnection when this is false, so a controller that was not
    /// initialized gives that code too, even with a working network.
    /// </summary>
    public bool IsTeamDBValid => IsConnected && Initialized;
    public bool IsOpen => corvin?.IsOpen ?? false;
    /// <summary>
    /// Asked of corvin at each access and not stored here; before Initialize it is an empty User,
    /// so IsMyUserExist is false.
    /// </summary>
    public User MyData => corvin?.GetUserData() ?? default;
    public bool HasTeam => !string.IsNullOrWhiteSpace(TeamData.UId);
    public bool IsMyUserExist => !string.IsNullOrWhiteSpace(MyData.Name);
    public bool IsPendingTeamId(string teamId) => pendingTeamIdList.Contains(teamId);

    /// <summary>That of the game; one with the usual behaviour as long as there is none.</summary>
    public Corvin GetCorvin() => corvin ?? new Corvin();
    public string GetTeamBadgeSpriteKey(int badgeIndex) => GetCorvin().GetTeamBadgeSpriteKey(badgeIndex);
    public string GetTeamCreatePriceText() => GetCorvin().GetTeamCreatePriceText();
    public string GetUnlockText() => GetCorvin().GetUnlockText();

    /// <summary>
    /// Until Initialize has run, each access builds another Corvin, so nothing set on it would
    /// last.
    /// </summary>
    Corvin Me => GetCorvin();

    /// <summary>The first one stays. Nothing is read and no line opened yet.</summary>
    public void Initialize(Corvin own)
    {
        // A later call with a different Corvin is ignored until Clear has run.
        if (localInitialized) return;
        corvin = own;
        Debugger.Assert(corvin != null, "TeamDBController :: Initialize : corvin is null");
        KestromChatServerConnector.Init(corvin);
        GlobalNetworkChecker.SetCheckerWithEngineDefault(maxTryCount: 5, tryInterval: 2, reachableInterval: 600);
        ListenToChat();
        // Clear has to remove this handler, or the next Initialize would add it again and each
        // change would be handled twice.
        GlobalNetworkChecker.OnNetworkStateChanged += NetworkStateChanged;
        ApplicationEventHelper.AddListener(this);
        localInitialized = true;
    }

    public void Clear()
    {
        if (!localInitialized) return;
        GlobalNetworkChecker.OnNetworkStateChanged -= NetworkStateChanged;
        StopListeningToChat();
        // Not awaited, so the state below is reset without waiting for the line to close.
        KestromChatServerConnector.DisconnectAsync().Forget();
        ApplicationEventHelper.RemoveListener(this);
        IsConnected = false;
        Chats.Clear();
        TeamData = default;
        localInitialized = false;
    }

    /// <summary>
    /// Gives empty collections where Clear leaves a default Team, so readers can walk members and
    /// metadata without a null check.
    /// </summary>
    public void ClearTeamData() => TeamData = new Team { Members = [], MetaData = [], BlackList = [] };

    public void NetworkStateChanged(bool reachable)
    {
        // The flag changes at once while listeners hear through the throttle, so code that polls
        // IsConnected may know before they do.
        IsConnected = reachable;
        OnConnectionChanged.ThrottleInvoke(reachable);
    }

    public void OnMyDataChanged()
    {
        var mine = MyData;
        Debugger.Assert(!string.IsNullOrEmpty(mine.UId), "TeamDBController :: OnMyDataChanged MyData.UId can't be null");
        // The assertion need not stop the run, so this return keeps listeners from being handed a
        // user without an id.
        if (string.IsNullOrEmpty(mine.UId)) return;
        Debugger.Verbose($"TeamDBController :: OnMyDataChanged userId: {mine.UId}, teamId: {mine.TeamId}");
        OnMyDataValueChanged.InvokeImmediately(mine, TeamData);
    }

    /// <summary>Why an operation cannot even begin.</summary>
    DBErrorCode Refusal(bool needsTeam) => !IsTeamDBValid ? NoInternetConnection : needsTeam && !HasTeam ? UserNotJoinTeam : None;

    int IApplicationEventListener.callbackOrder => 0;
    void IApplicationEventListener.OnFocusChanged(bool focused) { }
    void IApplicationEventListener.OnPauseChanged(bool paused) { }
    void IApplicationEventListener.OnQuitting() => Clear();
}
