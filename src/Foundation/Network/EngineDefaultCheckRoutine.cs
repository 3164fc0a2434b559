namespace KestromModule.Network;

/// <summary>Believes what the device says of its connection.</summary>
public sealed class EngineDefaultCheckRoutine(byte maxTryCount, float tryInterval, float reachableInterval, int key, Action<bool> callback)
    : CheckRoutine(maxTryCount, tryInterval, reachableInterval, key, callback)
{
    protected override Task<bool> Check(CancellationToken cancel) => Task.FromResult(Device.Info.Reach != Reach.None);
}
