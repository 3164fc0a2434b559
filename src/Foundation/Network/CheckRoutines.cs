namespace KestromModule.Network;

public sealed class PingCheckRoutine(string hostName, byte maxTryCount, float tryInterval, float reachableInterval, int key, Action<bool> callback)
    : CheckRoutine(maxTryCount, tryInterval, reachableInterval, key, callback)
{
    protected override async Task<bool> Check(CancellationToken cancel) => await WebRequestHelper.CheckPing(hostName, 15, cancel) != -1;
}

/// Any answer will do, also one that refuses.
public sealed class HeadCheckRoutine(string url, byte maxTryCount, float tryInterval, float reachableInterval, int key, Action<bool> callback)
    : CheckRoutine(maxTryCount, tryInterval, reachableInterval, key, callback)
{
    protected override async Task<bool> Check(CancellationToken cancel) => !(await WebRequestHelper.Head(url, 15, cancel)).error.isNetworkError;
}

/// Believes what the device says of its connection.
public sealed class EngineDefaultCheckRoutine(byte maxTryCount, float tryInterval, float reachableInterval, int key, Action<bool> callback)
    : CheckRoutine(maxTryCount, tryInterval, reachableInterval, key, callback)
{
    protected override Task<bool> Check(CancellationToken cancel) => Task.FromResult(Device.Info.Reach != Reach.None);
}
