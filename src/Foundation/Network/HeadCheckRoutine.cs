namespace KestromModule.Network;

/// <summary>Any answer will do, also one that refuses.</summary>
public sealed class HeadCheckRoutine(string url, byte maxTryCount, float tryInterval, float reachableInterval, int key, Action<bool> callback)
    : CheckRoutine(maxTryCount, tryInterval, reachableInterval, key, callback)
{
    protected override async Task<bool> Check(CancellationToken cancel) => !(await WebRequestHelper.Head(url, 15, cancel)).error.isNetworkError;
}
