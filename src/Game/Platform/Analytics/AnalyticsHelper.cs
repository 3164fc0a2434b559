namespace KestromPlatform.AnalyticsBase;

public static class AnalyticsHelper
{
    public static void LogEvent(string eventName, params object[] values) { }
}
