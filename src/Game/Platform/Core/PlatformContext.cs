/// The start of the platform layer.
public sealed class PlatformContext
{
    public static PlatformContext Instance => Run.Get<PlatformContext>();

    public bool isFirstRun;
}
