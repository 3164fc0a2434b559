namespace KestromPlatform.AnalyticsBase;

/// Keeps events that come while the game quits where sending them then could fail. No such device is served yet.
public static class BackupHandler
{
    public static bool CanOccurCrash => false;
    public static void BindEvents() { }
    public static void BackupLogEvent(string eventName, ANALYTICS_TYPE analyticsType, EventParameters eventParameters) { }
}
