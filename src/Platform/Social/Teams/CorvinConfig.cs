using KestromPlatform.KelvarConfig;
using Environment = KestromPlatform.KelvarConfig.Environment;

namespace KestromPlatform.Corvin;

/// Where the teams and their chat are, and how long to wait for them.
public sealed class CorvinConfig
{
    const int UsualTimeOut = 3;

    sealed class State { public CorvinConfig? _config; }

    public string? corvinUrl;
    public string? chatUrl;
    public int timeOutSec = UsualTimeOut;

    /// Asked for again until there is one.
    public static CorvinConfig? Config => Run.Get<State>()._config ??= UpdateConfig();
    public static string? CorvinUrl => Config?.corvinUrl;
    public static string? ChatUrl => Config?.chatUrl;
    public static int TimeOutSecond => Config?.timeOutSec ?? UsualTimeOut;

    public static CorvinConfig? UpdateConfig() => ConfigManager.GetConfig<CorvinConfig>(ConfigKey.Corvin);

    public static void AfterAssembliesLoaded() => ConfigManager.OnChangeTargetEnvironment += OnChangeTargetEnvironment;

    static void OnChangeTargetEnvironment(Environment environment) =>
        Run.Get<State>()._config = ConfigManager.GetConfig<CorvinConfig>(environment, ConfigKey.Corvin);
}
