namespace KestromPlatform.KelvarConfig;

/// What the configuration says of one service, for the environment that is talked to. Each service adds its own addresses.
public abstract class ServiceConfig<T> where T : ServiceConfig<T>, IServiceConfig, new()
{
    sealed class State { public T? Config; }

    static State My => Run.Get<State>();

    /// How long an answer may stay silent.
    public int timeOutSec = 15;

    /// None when the configuration doesn't name the service.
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

    /// Called before anybody can change the environment.
    public static void AfterAssembliesLoaded() => ConfigManager.OnChangeTargetEnvironment += OnChangeTargetEnvironment;
}
