/*
 * Keeps the user properties it gets, merges them into each event and writes the whole as JSON to
 * the log. Its type NONE passes every mask, so it gets the events meant for any collector, yet the
 * game doesn't count as collecting because of it. AnalyticsLogSender has the same type, so the
 * manager takes just one of the two.
 */
namespace KestromPlatform.AnalyticsBase;

/// <summary>Hears every event and writes it to the log, for tests. Nothing uses it yet.</summary>
public sealed class AnalyticsMockSender : IAnalyticsSender
{
    readonly Dictionary<string, string> userProperty = [];

    public ANALYTICS_TYPE AnalyticsType => ANALYTICS_TYPE.NONE;
    public string GetUserProperty(string key) => userProperty.GetValueOrDefault(key, "");
    public void SetUserProperty(string key, string value) => userProperty[key] = value;
    public EventParameters MakeParamsFromValues(object?[] paramValues) => EventParameters.CreateDictFromValues(paramValues);

    public void SendLog(string eventName, EventParameters eventParameters)
    {
        eventParameters.AddUserProperties(userProperty);
        Log.Plain($"AnalyticsMockSender.SendLog::eventName:{eventName}, data:{eventParameters.ToJson()}");
    }
}
