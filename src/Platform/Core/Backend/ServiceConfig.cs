namespace KestromPlatform.KelvarConfig;

/// <summary>What the configuration says of one service, for the environment that is talked to. Each service adds its own addresses.</summary>
public abstract class ServiceConfig<T> where T : ServiceConfig<T>, IServiceConfig, new()
{
    sealed class State { public T? Config; }

    static State My => Run.Get<State>();

    /// <summary>How long an answer may stay silent.</summary>
    public int timeOutSec = 15;

    /// <summary>None when the configuration doesn't name the service.</summary>
    public static T? Config
    {
        get
        {
            if (My.Config == null) UpdateConfig();
            return My.Config;
        }
    }

    public static int TimeOutSec => (Config ?? new T()).timeOutSec;

    public static void UpdateConfig() => My.Config = ConfigManager.GetConfig<T>(T.Key);
    public static void OnChangeTargetEnvironment(Environment environment) => My.Config = ConfigManager.GetConfig<T>(environment, T.Key);

    /// <summary>Called before anybody can change the environment.</summary>
    public static void AfterAssembliesLoaded() => ConfigManager.OnChangeTargetEnvironment += OnChangeTargetEnvironment;
}
