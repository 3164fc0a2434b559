namespace KestromPlatform.AnalyticsBase;

/// An event that waits for the main thread.
sealed record AnalyticsInfo(IAnalyticsSender sender, string eventName, EventParameters eventParameters);
