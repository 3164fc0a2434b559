using KestromPlatform.KelvarConfig;

namespace KestromPlatform.CommonDB;

/// <summary>Where the store of the players' values is.</summary>
public sealed class CommonDBConfig : ServiceConfig<CommonDBConfig>, IServiceConfig
{
    public string? url;

    public static string Key => ConfigKey.CommonDB;
    public static string? Url => Config?.url;
}
