namespace KestromPlatform.AnalyticsBase;

/// <summary>Brings events to one collector.</summary>
public interface IAnalyticsSender
{
    ANALYTICS_TYPE AnalyticsType { get; }
    string GetUserProperty(string key);
    void SetUserProperty(string key, string value);
    /// <summary>Gives values without names the names that this collector wants.</summary>
    EventParameters MakeParamsFromValues(object?[] paramValues);
    void SendLog(string eventName, EventParameters eventParameters);
}
