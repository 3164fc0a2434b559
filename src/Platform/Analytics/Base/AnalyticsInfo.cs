namespace KestromPlatform.AnalyticsBase;

/// <summary>An event that waits for the main thread.</summary>
sealed record AnalyticsInfo(IAnalyticsSender sender, string eventName, EventParameters eventParameters);
