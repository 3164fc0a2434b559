using KestromPlatform.KelvarConfig;

namespace KestromPlatform.Ostrel;

/// Where the race service is.
public sealed class OstrelConfig : ServiceConfig<OstrelConfig>, IServiceConfig
{
    public string? url;
    /// What the service knows of the player is fetched as soon as they are logged in, before anybody asks for it.
    public bool usePreInit;

    public static string Key => ConfigKey.Ostrel;
    public static string? Url => Config?.url;
    public static bool UsePreInit => Config?.usePreInit ?? false;
}
