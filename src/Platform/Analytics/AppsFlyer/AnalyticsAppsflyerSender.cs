/*
 * Merges the stored user properties into each event, turns the values into text and queues the
 * result, then hands the queue to the kit once AppsFlyerManager.Instance exists. Because the merge
 * comes before the queue, a waiting event keeps the properties of its own moment. Starting the kit
 * doesn't empty the queue by itself; the next SendLog does.
 */
using KestromPlatform.AnalyticsBase;

namespace KestromPlatform.AnalyticsAppsflyer;

/// <summary>Brings events to the attribution kit. Those that come before it runs go out before the next one.</summary>
public sealed class AnalyticsAppsflyerSender : IAnalyticsSender
{
    readonly Dictionary<string, string> userProperty = [];
    readonly Queue<OutsideEvent> beforeSendLog = [];

    public ANALYTICS_TYPE AnalyticsType => ANALYTICS_TYPE.APPSFLYER;
    public string GetUserProperty(string key) => userProperty.GetValueOrDefault(key, "");
    public void SetUserProperty(string key, string value) => userProperty[key] = value;
    public EventParameters MakeParamsFromValues(object?[] paramValues) => EventParameters.CreateDictFromValues(paramValues);

    public void SendLog(string eventName, EventParameters eventParameters)
    {
        eventParameters.AddUserProperties(userProperty);
        beforeSendLog.Enqueue(new OutsideEvent(eventName, eventParameters.ToStringDictionary().ToDictionary(entry => entry.Key, object (entry) => entry.Value)));
        // The event stays queued, and the loop below later sends the oldest first.
        if (AppsFlyerManager.Instance == null) return;
        while (beforeSendLog.TryDequeue(out var told))
        {
            Attribution.Tell(told);
            Debugger.Log("AnalyticsAppsflyerSender.SendLogInternal::eventName:" + told.Name);
        }
    }
}
