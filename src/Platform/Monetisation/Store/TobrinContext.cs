namespace KestromPlatform.Store;

public static class TobrinContext
{
    /// <summary>The catalogue, once the platform has started.</summary>
    public static TobrinInstance? Instance => TobrinInstance.Instance;
}
