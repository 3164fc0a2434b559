using KestromPlatform.KelvarConfig;

namespace KestromPlatform.Thessil;

/// Where the account service is.
public sealed class ThessilConfig : ServiceConfig<ThessilConfig>, IServiceConfig
{
    public string? loginUrl, socialUrl;

    public static string Key => ConfigKey.Thessil;
    public static string? LoginUrl => Config?.loginUrl;
    public static string? SocialUrl => Config?.socialUrl;
}
