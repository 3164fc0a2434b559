/*
 * Keeps the leaderboard service's address; the static Url gives null while there is no Config.
 */
using KestromPlatform.KelvarConfig;

namespace KestromPlatform.Lumeth;

/// <summary>Where the leaderboard service is.</summary>
public sealed class LumethConfig : ServiceConfig<LumethConfig>, IServiceConfig
{
    public string? url;

    public static string Key => ConfigKey.Lumeth;
    public static string? Url => Config?.url;
}
