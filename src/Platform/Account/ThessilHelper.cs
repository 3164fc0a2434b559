using KestromPlatform.Diagnostics;

namespace KestromPlatform.Thessil;

/// The player's account: who he is, and the session by which all services know him.
public static partial class ThessilHelper
{
    const string LoggedInTypeKey = "LH_LOGGEDIN_TYPE";

    sealed class State
    {
        public LoginState CurrentState = LoginState.TryConnect;
        public string? SessionKey;
        public LoginInfo? Info;
        public bool IsInitFinished;
        public Action<LoginResult, LoginBridge.TYPE>? CompleteInit, CompleteSocialLogin;
        public Action? SessionExpired;
    }

    static State My => Run.Get<State>();

    /// What the account service knows the player by.
    public sealed class LoginInfo
    {
        public string? userId;
        public string? password;
    }

    /// The first log-in has ended, well or not.
    public static event Action<LoginResult, LoginBridge.TYPE> OnCompleteInit
    {
        add => My.CompleteInit += value;
        remove => My.CompleteInit -= value;
    }

    public static event Action<LoginResult, LoginBridge.TYPE> OnCompleteSocialLogin
    {
        add => My.CompleteSocialLogin += value;
        remove => My.CompleteSocialLogin -= value;
    }

    /// The services don't know the session any more. Told once, before the state changes.
    public static event Action OnSessionExpired
    {
        add => My.SessionExpired += value;
        remove => My.SessionExpired -= value;
    }

    public static LoginState CurrentState
    {
        get => My.CurrentState;
        set
        {
            if (value == LoginState.SessionExpired && My.CurrentState != value) My.SessionExpired?.Invoke();
            My.CurrentState = value;
        }
    }

    /// Never stored.
    public static string? SessionKey { get => My.SessionKey; set => My.SessionKey = value; }
    public static LoginInfo? Info { get => My.Info; set => My.Info = value; }
    /// Known from the last run before this one has logged in.
    public static string? UserId => Info?.userId;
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

    public static LoginBridge? GetLoginBridge(LoginBridge.TYPE type) => null;
    public static Task<ErrorReason> DeleteUser() => Task.FromResult(new ErrorReason(false, "Not Logined"));

    /// At once when it holds already.
    static Task When(Func<bool> condition) => condition() ? Task.CompletedTask : Frame.Until(condition);
}
