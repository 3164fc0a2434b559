using KestromModule.Utility;

namespace KestromModule.StoreUpdateBase;

/// The version that runs.
public sealed class LocalVersionGetter : IStoreVersionGetter
{
    public Task<KestromVersion> Get(CancellationToken cancel) =>
        Task.FromResult(new KestromVersion(Device.Info.AppVersion, NativeInterface.GetBundleVersionCode()));
}
