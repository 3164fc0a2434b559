namespace KestromPlatform.Lumeth;

/// The leaderboards. There are none yet.
public static class LumethHelper
{
    /// What an older version kept on the device still has to be sent.
    public static bool IsNeedMigration => false;
}
