using KestromPlatform.Diagnostics;

namespace KestromPlatform.Thessil;

/// The player's account. There is none yet, so nobody is ever logged in.
public static class ThessilHelper
{
    sealed class State
    {
        public Action<LoginResult, LoginBridge.TYPE>? CompleteInit;
        public Action? SessionExpired;
        public bool IsSessionExpired;
    }

    /// The first log-in has ended, well or not.
    public static event Action<LoginResult, LoginBridge.TYPE> OnCompleteInit
    {
        add => Run.Get<State>().CompleteInit += value;
        remove => Run.Get<State>().CompleteInit -= value;
    }

    public static event Action OnSessionExpired
    {
        add => Run.Get<State>().SessionExpired += value;
        remove => Run.Get<State>().SessionExpired -= value;
    }

    public static bool IsReady => false;
    public static string UserId => "";
    public static LoginBridge.TYPE LoggedInType => LoginBridge.TYPE.NONE;

    /// A service has refused the session. Told once.
    public static void SetSessionExpire()
    {
        var my = Run.Get<State>();
        if (!my.IsSessionExpired) my.SessionExpired?.Invoke();
        my.IsSessionExpired = true;
    }

    public static LoginBridge? GetLoginBridge(LoginBridge.TYPE type) => null;
    public static Task<ErrorReason> DeleteUser() => Task.FromResult(new ErrorReason(false, "Not Logined"));
}
