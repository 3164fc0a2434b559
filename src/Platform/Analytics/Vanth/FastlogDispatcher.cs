using KestromModule.Network;
using KestromModule.TimeUtility;
using KestromPlatform.AnalyticsBase;

namespace KestromPlatform.AnalyticsVanth;

/// <summary>Empties the queue towards the log service, one request for each event. It gives up an event that was refused six times; while
/// nobody answers, all of them wait.</summary>
sealed class FastlogDispatcher : IDisposable
{
    const int MaxTryCount = 5;
    const float TimeOut = 3;
    /// <summary>Milliseconds until it looks again when nobody has answered.</summary>
    const int Patience = 30_000;

    readonly string url;
    readonly FastlogDatabase database;
    readonly CancellationTokenSource ending = new();
    int requests;
    bool isSilent;

    public FastlogDispatcher(string url, FastlogDatabase database)
    {
        (this.url, this.database) = (url, database);
        StartAsync().Forget();
    }

    /// <summary>Milliseconds from one look into the queue to the next.</summary>
    public int Interval { get; set; }
    /// <summary>At most so many are on their way at a time.</summary>
    public int RequestCountAtOnce { get; set; }

    /// <summary>Before the service's time is known, nobody can say when an event has happened.</summary>
    static bool CanSend => ServerTime.Instance.IsValidServerTime && Device.Info.Reach != Reach.None;

    /// <summary>Beside the queue, which is not touched.</summary>
    public void SendLogImmediately(LogSchema log)
    {
        if (CanSend) SendLogAsync(log).Forget();
    }

    async Task StartAsync()
    {
        await Frame.Until(() => PlatformContext.Instance != null, ending.Token);
        Debugger.Verbose($"AnalyticsVanthSender.MakeStateFresh:: {database.MakeFresh()} logs was refreshing");
        while (true)
        {
            await Frame.DelayUnscaled(isSilent ? Math.Max(Interval, Patience) : Interval, ending.Token);
            if (CanSend) RequestLogs();
        }
    }

    void RequestLogs()
    {
        if (requests >= RequestCountAtOnce) return;
        foreach (var log in database.Waiting(RequestCountAtOnce - requests)) SendAndDeleteLogAsync(log).Forget();
    }

    async Task SendAndDeleteLogAsync(LogSchema log)
    {
        log.State = LogState.SENDING;
        database.Update(log);
        var isTaken = await SendLogAsync(log);
        // The next start takes it up again.
        if (ending.IsCancellationRequested) return;
        if (isTaken == false) log.TryCount++;
        if (isTaken == true || log.TryCount > MaxTryCount)
        {
            database.Delete(log);
            return;
        }
        log.State = LogState.FAILURE;
        // Else the first ten that nobody answers would keep all others back.
        database.Add(log);
    }

    /// <summary>Whether the service has taken it; none where nobody answers. What it tells stays out of the log.</summary>
    async Task<bool?> SendLogAsync(LogSchema log)
    {
        requests++;
        try
        {
            var address = AnalyticsUtils.AddDict2Uri(url, FastlogDataBuilder.CreateVanthLogLoadingData(log));
            var (error, _) = await WebRequestHelper.Get(address, TimeOut, ending.Token);
            Debugger.Verbose($"AnalyticsVanthSender.SendLog:: Complete {log.EventName} {log.LogSchemaId}, err:{error.text}");
            isSilent = error.isNetworkError;
            return isSilent ? null : !error.isHttpError;
        }
        catch (Exception e)
        {
            Debugger.Error("AnalyticsVanthSender.SendLog:: Exception " + e.Message);
            return false;
        }
        finally
        {
            requests--;
        }
    }

    public void Dispose() => ending.Cancel();
}
