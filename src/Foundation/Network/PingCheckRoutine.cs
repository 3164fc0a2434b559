namespace KestromModule.Network;

public sealed class PingCheckRoutine(string hostName, byte maxTryCount, float tryInterval, float reachableInterval, int key, Action<bool> callback)
    : CheckRoutine(maxTryCount, tryInterval, reachableInterval, key, callback)
{
    protected override async Task<bool> Check(CancellationToken cancel) => await WebRequestHelper.CheckPing(hostName, 15, cancel) != -1;
}
