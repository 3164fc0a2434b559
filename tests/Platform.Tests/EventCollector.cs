using KestromPlatform.AnalyticsBase;

namespace Fennoway.Tests.Platform;

/// <summary>Writes down the events that it is meant to get.</summary>
sealed class EventCollector(ANALYTICS_TYPE type) : IAnalyticsSender
{
    public readonly List<string> Events = [];

    /// <summary>One that hears from now on.</summary>
    public static EventCollector Listen(ANALYTICS_TYPE type = ANALYTICS_TYPE.VANTH)
    {
        var collector = new EventCollector(type);
        Assert.True(AnalyticsHelper.AddSender(collector));
        return collector;
    }

    public ANALYTICS_TYPE AnalyticsType => type;
    public string GetUserProperty(string key) => "";
    public void SetUserProperty(string key, string value) { }
    public EventParameters MakeParamsFromValues(object?[] values) => EventParameters.CreateDictFromValues(values);
    public void SendLog(string eventName, EventParameters parameters) => Events.Add($"{eventName} {parameters.ToJson()}");

    /// <summary>Those since the last look, in short: "level 1|2|". That a session has ended, which each pause tells, is left out.</summary>
    public string[] Take()
    {
        string[] taken = [.. Events.Where(text => !text.StartsWith("session")).Select(text => text.Replace("{\"v1\":", "").Replace("}", "")).Select(Short)];
        Events.Clear();
        return taken;
    }

    static string Short(string text) => System.Text.RegularExpressions.Regex.Replace(text, ",\"v[0-9]+\":", "|").Replace("\"", "");
}
