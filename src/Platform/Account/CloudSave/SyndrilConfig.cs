using KestromPlatform.KelvarConfig;

namespace KestromPlatform.Syndril;

/// Where saved games are kept.
public sealed class SyndrilConfig : ServiceConfig<SyndrilConfig>, IServiceConfig
{
    public string? url;
    /// Also for players without an account from elsewhere.
    public bool useAnonymousSync;

    public static string Key => ConfigKey.Syndril;
    public static string? Url => Config?.url;
    public static bool UseAnonymousSync => Config?.useAnonymousSync == true;
}
