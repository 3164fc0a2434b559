namespace KestromPlatform.AnalyticsBase;

/// Brings events to one collector.
public interface IAnalyticsSender
{
    ANALYTICS_TYPE AnalyticsType { get; }
    string GetUserProperty(string key);
    void SetUserProperty(string key, string value);
    /// Gives values without names the names that this collector wants.
    EventParameters MakeParamsFromValues(object?[] paramValues);
    void SendLog(string eventName, EventParameters eventParameters);
}
