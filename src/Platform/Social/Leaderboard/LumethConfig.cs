using KestromPlatform.KelvarConfig;

namespace KestromPlatform.Lumeth;

/// Where the leaderboard service is.
public sealed class LumethConfig : ServiceConfig<LumethConfig>, IServiceConfig
{
    public string? url;

    public static string Key => ConfigKey.Lumeth;
    public static string? Url => Config?.url;
}
