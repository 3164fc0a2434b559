using KestromPlatform.KelvarConfig;

namespace KestromPlatform.Syndril;

/// <summary>Where saved games are kept.</summary>
public sealed class SyndrilConfig : ServiceConfig<SyndrilConfig>, IServiceConfig
{
    public string? url;
    /// <summary>Also for players without an account from elsewhere.</summary>
    public bool useAnonymousSync;

    public static string Key => ConfigKey.Syndril;
    public static string? Url => Config?.url;
    public static bool UseAnonymousSync => Config?.useAnonymousSync == true;
}
