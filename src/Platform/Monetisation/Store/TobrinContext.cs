namespace KestromPlatform.Store;

public static class TobrinContext
{
    /// The catalogue, once the platform has started.
    public static TobrinInstance? Instance => TobrinInstance.Instance;
}
