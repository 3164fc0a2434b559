namespace KestromPlatform.Thessil;

/// <summary>The player's account: who they are, and the session by which all services know them.</summary>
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

    /// <summary>What the account service knows the player by.</summary>
    public sealed class LoginInfo
    {
        public string? userId;
        public string? password;
    }

    static State My => Run.Get<State>();

    /// <summary>The services don't know the session any more. Told once, before the state changes.</summary>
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

    /// <summary>Never stored.</summary>
    public static string? SessionKey { get => My.SessionKey; set => My.SessionKey = value; }

    /// <summary>Stored with what it is set to. None forgets it for this run only.</summary>
    public static LoginInfo? Info
    {
        get => My.Info ??= LockedPrefs.Get<LoginInfo>(LoginInfoKey);
        set
        {
            My.Info = value;
            if (value != null) LockedPrefs.Set(LoginInfoKey, value);
        }
    }

    /// <summary>Known from the last run before this one has logged in.</summary>
    public static string? UserId => Info?.userId;

    /// <summary>The first log-in has ended, well or not.</summary>
    public static bool IsInitFinished { get => My.IsInitFinished; set => My.IsInitFinished = value; }

    /// <summary>Whether a service can be asked now.</summary>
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

    /// <summary>The account from elsewhere that the player is logged in with.</summary>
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

    /// <summary>Whether the player is connected, once the first log-in has ended.</summary>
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

    /// <summary>A service has refused the session.</summary>
    public static void SetSessionExpire()
    {
        Debugger.Verbose("--------------------------------- call SetSessionExpire !!");
        CurrentState = LoginState.SessionExpired;
    }

    /// <summary>At once when it holds already.</summary>
    static Task When(Func<bool> condition) => condition() ? Task.CompletedTask : Frame.Until(condition);
}
