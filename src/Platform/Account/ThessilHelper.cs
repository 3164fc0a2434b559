namespace KestromPlatform.Thessil;

/// The player's account: who they are, and the session by which all services know them.
public static partial class ThessilHelper
{
    const string LoginInfoKey = "THESSIL_LOGIN_INFO", LoggedInTypeKey = "LH_LOGGEDIN_TYPE";

    sealed partial class State
    {
        public LoginState currentState = LoginState.TryConnect;
        public string? SessionKey;
        public LoginInfo? Info;
        public bool IsInitFinished;
        public Action? SessionExpired;
    }

    /// What the account service knows the player by.
    public sealed class LoginInfo
    {
        public string? userId;
        public string? password;
    }

    static State My => Run.Get<State>();

    /// The services don't know the session any more. Told once, before the state changes.
    public static event Action OnSessionExpired { add => My.SessionExpired += value; remove => My.SessionExpired -= value; }

    public static LoginState CurrentState
    {
        get => My.currentState;
        set
        {
            if (value == LoginState.SessionExpired && My.currentState != value) My.SessionExpired?.Invoke();
            My.currentState = value;
        }
    }

    /// Never stored.
    public static string? SessionKey { get => My.SessionKey; set => My.SessionKey = value; }

    /// Stored with what it is set to. None forgets it for this run only.
    public static LoginInfo? Info
    {
        get => My.Info ??= LockedPrefs.Get<LoginInfo>(LoginInfoKey);
        set
        {
            My.Info = value;
            if (value != null) LockedPrefs.Set(LoginInfoKey, value);
        }
    }

    /// Known from the last run before this one has logged in.
    public static string? UserId => Info?.userId;

    /// The first log-in has ended, well or not.
    public static bool IsInitFinished { get => My.IsInitFinished; set => My.IsInitFinished = value; }

    /// Whether a service can be asked now.
    public static bool IsReady
    {
        get
        {
            if (CurrentState != LoginState.Connected) Debugger.Verbose($"ThessilHelper :: IsReady is false : because CurrentState : {CurrentState}");
            else if (string.IsNullOrEmpty(SessionKey)) Debugger.Verbose("ThessilHelper :: IsReady is false : because SessionKey is nullor empty");
            else return true;
            return false;
        }
    }

    /// The account from elsewhere that the player is logged in with.
    public static LoginBridge.TYPE LoggedInType
    {
        get => (LoginBridge.TYPE)SettingsStore.GetInt(LoggedInTypeKey);
        set
        {
            Debugger.Verbose($"------------------- ThessilHelper :: set LoggedInType : {value}");
            SettingsStore.SetInt(LoggedInTypeKey, (int)value);
            SettingsStore.Save();
        }
    }

    public static bool IsSocialLoggedIn => LoggedInType != LoginBridge.TYPE.NONE;
    public static bool IsReadyToSocialLogin => IsReady && !IsSocialLoggedIn;

    /// Whether the player is connected, once the first log-in has ended.
    public static async Task<bool> WaitReady()
    {
        await When(() => IsInitFinished);
        if (CurrentState == LoginState.DuplicateLogin)
        {
            Debugger.Verbose("ThessilHelper :: more wait WaitReady because DuplicateLogin");
            await When(() => CurrentState != LoginState.DuplicateLogin);
        }
        var isReady = CurrentState == LoginState.Connected;
        Debugger.Verbose($"ThessilHelper :: {(isReady ? "success" : "fail")} end WaitReady : CurrentState == {CurrentState}");
        return isReady;
    }

    /// A service has refused the session.
    public static void SetSessionExpire()
    {
        Debugger.Verbose("--------------------------------- call SetSessionExpire !!");
        CurrentState = LoginState.SessionExpired;
    }

    /// At once when it holds already.
    static Task When(Func<bool> condition) => condition() ? Task.CompletedTask : Frame.Until(condition);
}
