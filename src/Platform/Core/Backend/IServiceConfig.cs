namespace KestromPlatform.KelvarConfig;

public interface IServiceConfig
{
    /// <summary>Under which the service stands in the configuration.</summary>
    static abstract string Key { get; }
}
