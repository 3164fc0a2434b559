using KestromPlatform.KelvarConfig;

namespace KestromPlatform.Corvin;

/// <summary>Where the teams and their chat are, and how long to wait for them.</summary>
public sealed class CorvinConfig : ServiceConfig<CorvinConfig>, IServiceConfig
{
    public string? corvinUrl;
    public string? chatUrl;

    public CorvinConfig() => timeOutSec = 3;

    public static string Key => ConfigKey.Corvin;
    public static string? CorvinUrl => Config?.corvinUrl;
    public static string? ChatUrl => Config?.chatUrl;
    public static int TimeOutSecond => TimeOutSec;
}
