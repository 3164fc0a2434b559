namespace KestromModule.Network;

/// <summary>Watches whether something can be reached, and tells each change of the verdict.</summary>
public abstract class CheckRoutine
{
    public enum Status { None, Reachable, NotReachable }

    /// <summary>Failures in a row before the target counts as out of reach.</summary>
    readonly byte maxTryCount;
    readonly float tryInterval, reachableInterval;
    readonly Action<bool> callback;
    readonly CancellationTokenSource cancelTokenSrc = new();
    int currTryCount;
    float intervalAcc;
    Status status;

    protected CheckRoutine(byte maxTryCount, float tryInterval, float reachableInterval, int key, Action<bool> callback)
    {
        this.maxTryCount = maxTryCount;
        this.tryInterval = tryInterval;
        this.reachableInterval = reachableInterval;
        this.key = key;
        this.callback = callback;
        UpdateLoop().Forget();
    }

    public int key { get; }

    /// <summary>True when the target answers.</summary>
    protected abstract Task<bool> Check(CancellationToken cancel);

    public void StopUpdateLoop() => cancelTokenSrc.Cancel();

    async Task UpdateLoop()
    {
        var stop = cancelTokenSrc.Token;
        while (true)
        {
            // One wait for all the frames between two probes: it runs as long as the game does and must leave nothing to collect.
            await Frame.Until(HasToAct, stop);
            if (IsOffline)
            {
                intervalAcc = 0;
                Judge(Status.NotReachable);
                continue;
            }

            var reachable = await Probe(stop);
            stop.ThrowIfCancellationRequested();
            intervalAcc = reachable ? reachableInterval : tryInterval;
            currTryCount = reachable ? 0 : currTryCount + 1;
            if (reachable) Judge(Status.Reachable);
            else if (currTryCount >= maxTryCount) Judge(Status.NotReachable);
        }
    }

    static bool IsOffline => Device.Info.Reach == Reach.None;

    /// <summary>Asked once a frame. Without a network there is one thing to tell, and then no probe until it is back.</summary>
    bool HasToAct()
    {
        if (IsOffline) return status != Status.NotReachable;
        intervalAcc -= Frame.UnscaledDelta;
        return intervalAcc <= 0;
    }

    /// <summary>A probe that fails with an error is a failed probe; the watch goes on.</summary>
    async Task<bool> Probe(CancellationToken stop)
    {
        try
        {
            return await Check(stop);
        }
        catch (Exception e) when (!stop.IsCancellationRequested)
        {
            Log.Exception(e);
            return false;
        }
    }

    void Judge(Status verdict)
    {
        if (status == verdict) return;
        status = verdict;
        try
        {
            callback(verdict == Status.Reachable);
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
    }
}
