using KestromPlatform.AnalyticsBase;
using KestromPlatform.Base;

namespace KestromPlatform.AnalyticsVanth;

/// <summary>Brings events to the maker's own log service. Each waits in a queue on the disk until the service has it.</summary>
public sealed class AnalyticsVanthSender : IAnalyticsRequestableSender, IApplicationEventListener
{
    readonly string url;
    readonly Dictionary<string, string> userProperties = [];
    readonly FastlogDataBuilder dataBuilder;
    FastlogDatabase? database;
    FastlogDispatcher? dispatcher;
    int interval = 1000, requestCountAtOnce = 10;
    bool isClosed;

    public AnalyticsVanthSender(string url)
    {
        this.url = url;
        dataBuilder = new FastlogDataBuilder(userProperties);
        ApplicationEventHelper.AddListener(this);
    }

    static string QueuePath => Path.Combine(DataFolder.Path, "analyticsvanthsender.db");

    public ANALYTICS_TYPE AnalyticsType => ANALYTICS_TYPE.VANTH;
    /// <summary>After all who have something to report of the game's end.</summary>
    public int callbackOrder => 32;

    public int Interval
    {
        set
        {
            interval = value;
            dispatcher?.Interval = value;
        }
    }

    public int RequestCountAtOnce
    {
        set
        {
            requestCountAtOnce = value;
            dispatcher?.RequestCountAtOnce = value;
        }
    }

    /// <summary>What waits of a player who has deleted their account is nobody's business any more. Called before the first event.</summary>
    public static void DeleteQueue() => FastlogDatabase.Delete(QueuePath);

    public string GetUserProperty(string key)
    {
        if (userProperties.TryGetValue(key, out var value)) return value;
        Debugger.Warning($"AnalyticsVanthSender.GetUserProperty::{key} is empty");
        return "";
    }

    public void SetUserProperty(string key, string value) => userProperties[key] = value;

    public EventParameters MakeParamsFromValues(object?[] paramValues) => EventParameters.CreateDictFromValues(paramValues);

    public void SendLog(string eventName, EventParameters eventParameters)
    {
        Debugger.Assert(eventName != "", "AnalyticsVanthSender.SendLog eventName is null or empty");
        if (eventName == "" || isClosed) return;
        var log = dataBuilder.CreateVanthLogSavingData(eventName, eventParameters.ToStringDictionary());
        database ??= FastlogDatabase.Open(QueuePath);
        database.Add(log);
        Debugger.Verbose($"AnalyticsVanthSender.QueueLog::LogData -{eventName} [{log.TimeStamp:u}] {log.LogSchemaId}| {log.Log.Count} params");
        if (Device.Info.Reach != Reach.None) dispatcher ??= new FastlogDispatcher(url, database) { Interval = interval, RequestCountAtOnce = requestCountAtOnce };
        // The player may be about to leave for good. The queue sends it again, with the same id.
        if (eventName == Constants.SESSION_EVENT) dispatcher?.SendLogImmediately(log);
    }

    public void OnFocusChanged(bool focused) { }
    public void OnPauseChanged(bool paused) { }

    public void OnQuitting()
    {
        isClosed = true;
        dispatcher?.Dispose();
        database?.Dispose();
    }
}
