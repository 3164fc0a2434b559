using KestromPlatform.KelvarConfig;
using KestromPlatform.Thessil;
using Environment = KestromPlatform.KelvarConfig.Environment;

namespace KestromPlatform.Ostrel;

/// <summary>The races against other players: which kinds there are, and the client that speaks to the service for all of them.</summary>
public static class OstrelHelper
{
    const string DeviceIdKey = "VKT_DEVICE_ID", NoDeviceId = "NONE";

    sealed class State
    {
        public readonly OrderedDictionary<string, IOstrelUser> ostrelUsers = [];
        public readonly Dictionary<Environment, OstrelHelperImpl> instances = [];
        public OstrelHelperImpl? instance;
    }

    static State My => Run.Get<State>();

    /// <summary>In the order in which the game named them.</summary>
    public static IReadOnlyDictionary<string, IOstrelUser> OstrelUsers => My.ostrelUsers;

    /// <summary>It stays with the environment in which it was first asked for.</summary>
    public static OstrelHelperImpl Instance => My.instance ?? PrepareInstances();

    /// <summary>Under which this installation takes part.</summary>
    public static string DeviceId
    {
        get => SettingsStore.GetString(DeviceIdKey, NoDeviceId);
        set
        {
            SettingsStore.SetString(DeviceIdKey, value);
            SettingsStore.Save();
        }
    }

    /// <summary>Called once, before anybody can log in.</summary>
    public static void SetThessilCallback()
    {
        ThessilHelper.OnCompleteInit += OnCompleteInitThessil;
        ThessilHelper.OnCompleteSocialLogin += OnCompleteThessilSocialLogin;
    }

    public static void SetOstrelUser(IOstrelUser? user)
    {
        Debugger.Assert(user != null, "Ostrel :: OstrelHelper :: SetOstrelUser : user is null !");
        if (user != null) My.ostrelUsers[user.Key] = user;
    }

    public static IOstrelUser? GetOstrelUser(string key)
    {
        if (My.ostrelUsers.TryGetValue(key, out var user)) return user;
        Debugger.Error("OstrelHelper.GetOstrelUser fail !! not contains key : " + key);
        return null;
    }

    static OstrelHelperImpl PrepareInstances()
    {
        if (DeviceId == NoDeviceId) DeviceId = $"{Guid.NewGuid()}_DEVICEID";
        var environment = ConfigManager.TargetEnvironment;
        return My.instance = My.instances[environment] = new OstrelHelperImpl(environment);
    }

    static void OnCompleteInitThessil(LoginResult result, LoginBridge.TYPE bridgeType)
    {
        if (OstrelConfig.UsePreInit && My.instance == null) PrepareInstances();
        else StartAgainIfFailed();
    }

    /// <summary>The account may be connected all the same: a single answer that got lost at the start is enough to know of no race.</summary>
    public static async Task ReconnectAsync()
    {
        await ThessilHelper.ReconnectAsync();
        StartAgainIfFailed();
    }

    static void StartAgainIfFailed()
    {
        if (My.instance is { CurrentState: OstrelState.FailInitialize } client) client.InitForSocial();
    }

    /// <summary>Where another player is there now, the races of the former one are forgotten. Everything else is known to the service.</summary>
    static void OnCompleteThessilSocialLogin(LoginResult result, LoginBridge.TYPE bridgeType)
    {
        if (result is not (LoginResult.Success or LoginResult.SuccessWithResolveDuplicateLogin)) return;
        foreach (var client in My.instances.Values)
        {
            if (result == LoginResult.SuccessWithResolveDuplicateLogin) client.RemoveAllCaches();
            client.InitForSocial();
        }
    }
}
