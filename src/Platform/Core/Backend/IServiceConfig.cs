namespace KestromPlatform.KelvarConfig;

public interface IServiceConfig
{
    /// Under which the service stands in the configuration.
    static abstract string Key { get; }
}
