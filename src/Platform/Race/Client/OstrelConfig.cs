using KestromPlatform.KelvarConfig;

namespace KestromPlatform.Ostrel;

/// <summary>Where the race service is.</summary>
public sealed class OstrelConfig : ServiceConfig<OstrelConfig>, IServiceConfig
{
    public string? url;
    /// <summary>What the service knows of the player is fetched as soon as they are logged in, before anybody asks for it.</summary>
    public bool usePreInit;

    public static string Key => ConfigKey.Ostrel;
    public static string? Url => Config?.url;
    public static bool UsePreInit => Config?.usePreInit ?? false;
}
