namespace KestromPlatform.AnalyticsBase;

/// Writes every event to the log as long as nobody collects them. What is known of the player stays out of it.
public sealed class AnalyticsLogSender : IAnalyticsSender
{
    public ANALYTICS_TYPE AnalyticsType => ANALYTICS_TYPE.NONE;
    public string GetUserProperty(string key) => "";
    public void SetUserProperty(string key, string value) { }
    public EventParameters MakeParamsFromValues(object?[] paramValues) => EventParameters.CreateDictFromValues(paramValues);
    public void SendLog(string eventName, EventParameters eventParameters) => Debugger.Verbose($"Event {eventName} {eventParameters.ToJson()}");
}
