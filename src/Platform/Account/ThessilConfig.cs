using KestromPlatform.KelvarConfig;

namespace KestromPlatform.Thessil;

/// <summary>Where the account service is.</summary>
public sealed class ThessilConfig : ServiceConfig<ThessilConfig>, IServiceConfig
{
    public string? loginUrl, socialUrl;

    public static string Key => ConfigKey.Thessil;
    public static string? LoginUrl => Config?.loginUrl;
    public static string? SocialUrl => Config?.socialUrl;
}
