namespace KestromPlatform.Thessil;

// Accounts from elsewhere, by which a player finds their own again on another device.
public static partial class ThessilHelper
{
    const string Success = "success";

    sealed partial class State
    {
        public readonly Dictionary<LoginBridge.TYPE, LoginBridge> loginBridges = [];
        public Action<LoginResult, LoginBridge.TYPE>? CompleteSocialLogin;
        public Action? CompleteSocialLogout;
    }

    public static event Action<LoginResult, LoginBridge.TYPE> OnCompleteSocialLogin { add => My.CompleteSocialLogin += value; remove => My.CompleteSocialLogin -= value; }
    public static event Action OnCompleteSocialLogout { add => My.CompleteSocialLogout += value; remove => My.CompleteSocialLogout -= value; }

    /// <summary>One for each type; a second one is refused.</summary>
    public static void AddLoginBridge(LoginBridge loginBridge)
    {
        Debugger.Assert(loginBridge != null, "ThessilHelper.AddLoginBridge loginBridge is null");
        if (loginBridge != null) My.loginBridges.Add(loginBridge.Type, loginBridge);
    }

    public static LoginBridge? GetLoginBridge(LoginBridge.TYPE type) => My.loginBridges.GetValueOrDefault(type);

    public static bool IsCurrentPlatformSupported(LoginBridge.TYPE type)
    {
        try
        {
            return GetLoginBridge(type)?.IsCurrentPlatformSupported == true;
        }
        catch (Exception e)
        {
            Debugger.Verbose($"LoginHelper::{e.Message}");
            return false;
        }
    }

    public static async Task<LoginResult> SocialLogin(LoginBridge.TYPE type)
    {
        var result = await LogInElsewhere(type);
        if (result is LoginResult.Success or LoginResult.SuccessWithResolveDuplicateLogin) LoggedInType = type;
        My.CompleteSocialLogin?.Invoke(result, type);
        return result;
    }

    static async Task<LoginResult> LogInElsewhere(LoginBridge.TYPE type)
    {
        if (GetLoginBridge(type) is not { } bridge) return LoginResult.NotSupportedSocial;
        if (string.IsNullOrEmpty(SessionKey))
        {
            Debugger.Verbose("ThessilHelper :: SocialLogin : SessionKey is null");
            return LoginResult.KestromLoginFail;
        }
        if (!await LogIn(bridge))
        {
            Debugger.Verbose("ThessilHelper :: SocialLogin : fail bridge login");
            return LoginResult.NativeLoginFail;
        }
        var linked = await Backend.GetSocialId(SessionKey, new GetSocialIdParam(type.ToString(), bridge.UniqueId));
        Debugger.Verbose($"ThessilBase :: SocialLogin :: getSocialIdResponse result : {linked?.result} / reason : {linked?.reason}");
        return linked?.result switch
        {
            null or "failure" => LoginResult.KestromLoginFail,
            "not found" => await LinkFirst(bridge),
            _ => await TakeLinked(type, linked),
        };
    }

    static Task<bool> LogIn(LoginBridge bridge)
    {
        var answer = new Answer<bool>();
        bridge.Login(isLoggedIn => answer.Set(isLoggedIn));
        return answer.Task;
    }

    static async Task<LoginResult> LinkFirst(LoginBridge bridge)
    {
        Debugger.Verbose("ThessilHelper :: SocialLogin : result is not found");
        var link = await Backend.LinkSocialId(SessionKey, new LinkSocialIdParam(bridge.Type.ToString(), bridge.UniqueId, previousId: ""));
        Debugger.Verbose($"ThessilHelper :: SocialLogin : LinkSocialId Response : {link?.result} / {link?.reason}");
        return link?.result == Success ? LoginResult.Success : LoginResult.KestromLoginFail;
    }

    static async Task<LoginResult> TakeLinked(LoginBridge.TYPE type, GetSocialIdResponse linked)
    {
        if (string.IsNullOrEmpty(linked.userId)) Debugger.Verbose("linkedUserId is null");
        else if (string.IsNullOrEmpty(linked.password)) Debugger.Verbose("linkedPassword is null");
        else if (linked.userId == UserId) return LoginResult.Success;
        else
        {
            Debugger.Verbose($"ThessilHelper :: social linked userId : {linked.userId} / local saved userId : {UserId}");
            if (await ResolveDuplicateLogin(type, linked)) return LoginResult.SuccessWithResolveDuplicateLogin;
        }
        return LoginResult.KestromLoginFail;
    }

    /// <summary>On this device only: the accounts stay linked.</summary>
    public static async Task SocialLogout()
    {
        Debugger.Verbose("ThessilHelper :: SocialLogout");
        await LogOut(GetLoginBridge(LoggedInType));
        My.CompleteSocialLogout?.Invoke();
    }

    static async Task LogOut(LoginBridge? bridge)
    {
        if (bridge != null)
        {
            await When(() => bridge.IsReady);
            bridge.Logout();
        }
        LoggedInType = LoginBridge.TYPE.NONE;
    }

    /// <summary>Takes the link of the accounts away, too.</summary>
    public static async Task<bool> DisconnectSocialLogin()
    {
        Debugger.Verbose("ThessilHelper :: DisconnectSocialLogin");
        if (!IsReady || GetLoginBridge(LoggedInType) is not { } bridge)
        {
            Debugger.Verbose("ThessilHelper :: fail DisconnectSocialLogin : IsReady is false");
            return false;
        }
        var unlink = await Backend.UnlinkSocialId(SessionKey, new UnlinkSocialIdParam(bridge.Type.ToString(), bridge.UniqueId));
        if (unlink?.result != Success)
        {
            Debugger.Verbose($"ThessilHelper::DisconnectSocialLogin fail. reason : {(unlink == null ? "UnlinkSocialId response is null" : unlink.reason)}");
            return false;
        }
        Debugger.Verbose($"ThessilHelper::Logout {bridge.Type}");
        bridge.Logout();
        LoggedInType = LoginBridge.TYPE.NONE;
        return true;
    }

    public static async Task<List<string>> GetFriends()
    {
        if (!IsSocialLoggedIn) return [];
        try
        {
            var friends = new Answer<List<string>>();
            My.loginBridges[LoggedInType].GetFriends(list => friends.Set(list));
            return await friends.Task;
        }
        catch (Exception e)
        {
            Debugger.Verbose($"LoginHelper::{e.Message}");
            return [];
        }
    }
}
