namespace KestromPlatform.Lumeth;

/// The leaderboards. There are none yet.
public static class LumethHelper
{
    /// What an older version kept on the device still has to be sent.
    public static bool IsNeedMigration => false;
    /// What is known of the leaderboards is fetched anew at the next chance.
    public static void ReserveUpdateAllCaches() { }
}
