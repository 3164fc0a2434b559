namespace KestromPlatform.AnalyticsBase;

public static class AnalyticsHelper
{
    public static void LogEvent(string eventName, params object[] values) { }
    public static void LogItemUse(string item, int count, int total, string? where, float unitPrice) { }
    public static void LogItemBuy(string item, int count, int total, string? where, float unitPrice) { }
    public static void LogItemEarn(string item, int count, int total, string? where, float unitPrice) { }
}
