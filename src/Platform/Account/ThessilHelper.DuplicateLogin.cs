namespace KestromPlatform.Thessil;

// The player's account from elsewhere belongs to another account than the one they play here. They can keep only one.
public static partial class ThessilHelper
{
    /// <summary>How long the game may take to be able to choose.</summary>
    const int TIMEOUT_SEC = 15;

    sealed partial class State
    {
        public IDuplicateLoginResolver? duplicateLoginResolver;
        public Action<bool, ResolveDuplicateLoginResult>? CompleteResolveDuplicateLogin;
        public LoginInfo? ServerInfo;
        public string? ServerSessionKey;
    }

    /// <summary>Whether it worked, and which account was chosen.</summary>
    public static event Action<bool, ResolveDuplicateLoginResult> OnCompleteResolveDuplicateLogin
    {
        add => My.CompleteResolveDuplicateLogin += value;
        remove => My.CompleteResolveDuplicateLogin -= value;
    }

    /// <summary>The other account, while the choice is open.</summary>
    public static LoginInfo? ServerInfo { get => My.ServerInfo; set => My.ServerInfo = value; }
    public static string? ServerSessionKey { get => My.ServerSessionKey; set => My.ServerSessionKey = value; }

    public static void SetDuplicateLoginResolver(IDuplicateLoginResolver resolver)
    {
        Debugger.Assert(resolver != null, "ThessilHelper.SetDuplicateLoginResolver resolver is null");
        if (resolver != null && (My.duplicateLoginResolver is not { } known || resolver.executeOrder < known.executeOrder)) My.duplicateLoginResolver = resolver;
    }

    /// <summary>Logs in to the other account, too, and lets one of them be chosen. Without it the player keeps the one they have.</summary>
    static async Task<bool> ResolveDuplicateLogin(LoginBridge.TYPE type, GetSocialIdResponse linked)
    {
        var login = await Backend.Login(new LoginParam(linked.userId, linked.password));
        if (login?.result != Success) return false;
        ServerInfo = new LoginInfo { userId = linked.userId, password = linked.password };
        ServerSessionKey = login.session;
        Debugger.Verbose("get server userId's info. try resolve conflict");
        CurrentState = LoginState.DuplicateLogin;
        try
        {
            return await ResolveDuplicateLogin(type, UserId, SessionKey, ServerInfo.userId, ServerSessionKey);
        }
        finally
        {
            CurrentState = LoginState.Connected;
        }
    }

    public static async Task<bool> ResolveDuplicateLogin(
        LoginBridge.TYPE bridgeType, string? clientUserId, string? clientSessionKey, string? serverUserId, string? serverSessionKey)
    {
        var (isDone, choice) = (false, ResolveDuplicateLoginResult.Error);
        Debugger.Assert(My.duplicateLoginResolver != null, "ThessilHelper :: ResolveDuplicateLogin : duplicateLoginResolver is null");
        if (My.duplicateLoginResolver is { } resolver && await WaitUntilReadyToResolveDuplicateLogin())
        {
            choice = await resolver.Execute(clientUserId, clientSessionKey, serverUserId, serverSessionKey);
            Debugger.Verbose($"ThessilHelper :: ResolveDuplicateLogin : {choice}");
            if (choice == ResolveDuplicateLoginResult.SelectServer) isDone = await TakeServerAccount(resolver);
            else if (choice != ResolveDuplicateLoginResult.SelectClient || await TakeSocialAccount(bridgeType)) isDone = await resolver.ProcessAfterResolve(choice);
            else choice = ResolveDuplicateLoginResult.Error;
        }
        My.CompleteResolveDuplicateLogin?.Invoke(isDone, choice);
        return isDone;
    }

    public static async Task<bool> WaitUntilReadyToResolveDuplicateLogin()
    {
        Debugger.Verbose("Thessil :: WaitUntilReadyToResolveDuplicateLogin");
        if (My.duplicateLoginResolver is not { } resolver) return false;
        if (await Patience.Wait(TIMEOUT_SEC, () => resolver.IsReadyToResolve)) return true;
        Debugger.Verbose("--------------------- Thessil :: WaitUnitlReadyToResolve : timeout !!");
        return false;
    }

    /// <summary>It is stored when all has worked: until then, a failure or the end of the game leaves the player the account they had.</summary>
    static async Task<bool> TakeServerAccount(IDuplicateLoginResolver resolver)
    {
        var (formerInfo, formerKey) = (Info, SessionKey);
        (My.Info, SessionKey) = (ServerInfo, ServerSessionKey);
        var isDone = false;
        try
        {
            isDone = await resolver.ProcessAfterResolve(ResolveDuplicateLoginResult.SelectServer);
            if (isDone) Info = ServerInfo;
        }
        finally
        {
            if (!isDone) (My.Info, SessionKey) = (formerInfo, formerKey);
        }
        return isDone;
    }

    /// <summary>The account from elsewhere belongs to this device's account from now on.</summary>
    static async Task<bool> TakeSocialAccount(LoginBridge.TYPE type)
    {
        var bridge = GetLoginBridge(type);
        var link = await Backend.LinkSocialId(SessionKey, new LinkSocialIdParam(type.ToString(), bridge?.UniqueId, ServerInfo?.userId));
        Debugger.Verbose($"ThessilHelper :: ResolveDuplicateLogin : linkSocialResponse : {link?.result} / {link?.reason}");
        return link?.result == Success;
    }
}
