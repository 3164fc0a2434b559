using KestromPlatform.AnalyticsBase;
using KestromPlatform.Core;

namespace KestromPlatform.Thessil;

using Ending = (LoginResult Result, LoginBridge.TYPE Type);

// The log-in at the start of the game: the same account as last time, or a new one for a new player.
public static partial class ThessilHelper
{
    const string AccountDeleted = "ACCOUNT_DELETED_BY_THESSIL";
    const string THESSIL_USER_ID_KEY = "thessil_user_id", THESSIL_FAIL_USER_ID_KEY = "thessil_fail_user_id";

    sealed partial class State
    {
        public Action? BeforeInit;
        public Action<LoginResult, LoginBridge.TYPE>? CompleteInit;
        public int RetryInitCount;
    }

    public static event Action OnBeforeInit { add => My.BeforeInit += value; remove => My.BeforeInit -= value; }

    /// <summary>The first log-in has ended, well or not.</summary>
    public static event Action<LoginResult, LoginBridge.TYPE> OnCompleteInit { add => My.CompleteInit += value; remove => My.CompleteInit -= value; }

    public static int RetryInitCount { get => My.RetryInitCount; set => My.RetryInitCount = value; }

    /// <summary>An account that was deleted on another device takes along what it has left here. Called before anything reads what is
    /// stored.</summary>
    public static void CheckAccountDeletion()
    {
        if (SettingsStore.GetInt(AccountDeleted) != 0) CleanDevice();
    }

    /// <summary>Called before anybody else can log in.</summary>
    public static void BindEvents()
    {
        OnCompleteInit += SetUserPropertyWhenCompleteInit;
        OnCompleteSocialLogin += SetUserPropertyWhenCompleteInit;
    }

    public static void Init() => InitAsync().Forget();

    public static void RetryInitAsync() => RetryAsync().Forget();

    static async Task RetryAsync()
    {
        RetryInitCount++;
        await Frame.Delay(10_000);
        await InitAsync();
    }

    public static async Task InitAsync()
    {
        if (await ConnectAsync(LoggedInType) is not { } ending) return;
        IsInitFinished = true;
        My.CompleteInit?.Invoke(ending.Result, ending.Type);
    }

    /// <summary>Who began without a connection is not logged in, even when it has come back.</summary>
    public static Task ReconnectAsync() => CurrentState == LoginState.Disconnected ? InitAsync() : Task.CompletedTask;

    /// <summary>None when the game is over, as the account is.</summary>
    static async Task<Ending?> ConnectAsync(LoginBridge.TYPE type)
    {
        try
        {
            My.BeforeInit?.Invoke();
            CurrentState = LoginState.TryConnect;
            // One without a password, which older versions have kept, is never let in.
            return Info is { password.Length: > 0 } info ? await LogIn(info, type) : await CreateAccount(type);
        }
        catch (Exception e)
        {
            return DealWithRequestError($"{e.GetType().Name} {e.Message}", type);
        }
    }

    static async Task<Ending?> CreateAccount(LoginBridge.TYPE type)
    {
        Debugger.Verbose("First Login. try CreateId");
        var made = await Backend.CreateId();
        if (made == null) return DealWithRequestError("CreateId fail. Backend.CreateId response is null", type);
        // An account without its name or password would be kept for ever, and never let in.
        if (made is not { result: Success, userId.Length: > 0, password.Length: > 0 }) return DealWithRequestError($"CreateId fail. {made.reason}", type);
        Info = new LoginInfo { userId = made.userId, password = made.password };
        SessionKey = made.session;
        Debugger.Verbose($"Success CreateId : {made.userId}");
        AnalyticsHelper.SetUserProperty("ThessilId", made.userId);
        if (type != LoginBridge.TYPE.NONE)
        {
            Debugger.Verbose("you are old login-base user. will logout");
            await SocialLogout();
        }
        return Connect(LoginResult.Success, type);
    }

    static async Task<Ending?> LogIn(LoginInfo info, LoginBridge.TYPE type)
    {
        Debugger.Verbose($"try Login by local userId : {info.userId}");
        AnalyticsHelper.SetUserProperty("ThessilId", info.userId);
        var login = await Backend.Login(new LoginParam(info.userId, info.password));
        if (login == null) return DealWithRequestError("Login fail. Backend.Login response is null", type);
        if (login.result == Deleted) return await EndDeletedAccount();
        if (login.result != Success) return DealWithRequestError($"Login fail. {login.reason}", type);
        SessionKey = login.session;
        if (string.IsNullOrEmpty(SessionKey)) return DealWithRequestError("Login fail. empty SessionKey", type);
        if (type != LoginBridge.TYPE.NONE) return await CheckSocialAccount(type);
        Debugger.Verbose("Login Success !!");
        return Connect(LoginResult.Success, type);
    }

    /// <summary>The next start wipes what the account has left here, but never before the player has read it.</summary>
    static async Task<Ending?> EndDeletedAccount()
    {
        var hasAlerts = ApplicationUtil.IsRuntimeAndroid;
        if (hasAlerts) await ShowAccountDeletedAlert();
        SettingsStore.SetInt(AccountDeleted, 1);
        SettingsStore.Save();
        if (hasAlerts) App.Quit();
        // Without alerts the terminal is all that can tell it.
        else App.Fail("Your account has been deleted. The next start begins a new one.");
        return null;
    }

    static Task ShowAccountDeletedAlert()
    {
        var closed = new Answer<bool>();
        Platform.SystemAlert("Account Deleted",
            "Your account has been deleted.\nThis game will be automatically closed after tapping the 'Quit Game' button.\n\n" +
            "When you open the app again, it will be started from to the tutorial.",
            "Quit Game", negativeButton: null, isPositive => closed.Set(isPositive));
        return closed.Task;
    }

    /// <summary>The account from elsewhere may belong to another player's account by now.</summary>
    static async Task<Ending?> CheckSocialAccount(LoginBridge.TYPE type)
    {
        Debugger.Verbose($"already social login ({type}). but need check conflict. try GetSocialId");
        if (GetLoginBridge(type) is not { } bridge) return await FinishInitWithSocialLogout(null);
        var linked = await Backend.GetSocialId(SessionKey, new GetSocialIdParam(bridge.Type.ToString(), bridge.UniqueId));
        if (linked?.result != Success) return await FinishInitWithSocialLogout(bridge);
        if (linked.userId == UserId) return Connect(LoginResult.Success, type);
        Debugger.Verbose($"Conflict !! (Duplicate Login)\nlocal userId : {UserId}\nserver userId : {linked.userId}\ntry Login by server userId");
        return await ResolveDuplicateLogin(type, linked)
            ? Connect(LoginResult.SuccessWithResolveDuplicateLogin, type)
            : await FinishInitWithSocialLogout(bridge);
    }

    static Ending? Connect(LoginResult result, LoginBridge.TYPE type)
    {
        CurrentState = LoginState.Connected;
        return (result, type);
    }

    static Ending? DealWithRequestError(string reason, LoginBridge.TYPE type)
    {
        Debugger.Verbose($"Thessil Init Fail. type : {type} / reason : {reason}");
        CurrentState = LoginState.Disconnected;
        return (LoginResult.KestromLoginFail, type);
    }

    /// <summary>The player goes on with this device's account, and without the one from elsewhere.</summary>
    static async Task<Ending?> FinishInitWithSocialLogout(LoginBridge? bridge)
    {
        Debugger.Verbose("ThessilHelper :: InitAsync :: FinishInitWithSocialLogout");
        await LogOut(bridge);
        return Connect(LoginResult.Success, LoggedInType);
    }

    /// <summary>Whoever helps the player knows them by their id, also when they could not log in.</summary>
    static void SetUserPropertyWhenCompleteInit(LoginResult result, LoginBridge.TYPE type)
    {
        var isLoggedIn = result is LoginResult.Success or LoginResult.SuccessWithResolveDuplicateLogin;
        if (!isLoggedIn) Debugger.Verbose($"ThessilHelper :: could not set userId to user property. because login result : {result} / bridge : {type}");
        if (UserId is not { } userId)
        {
            if (isLoggedIn) Debugger.Verbose("ThessilHelper :: could not set userId to user property. because userId is null");
            return;
        }
        if (isLoggedIn) FirebaseInitializer.SetUserPropertyWithInitSafety(THESSIL_USER_ID_KEY, userId);
        Help.SetCustomMetaData(isLoggedIn ? THESSIL_USER_ID_KEY : THESSIL_FAIL_USER_ID_KEY, userId);
    }
}
