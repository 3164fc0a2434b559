/*
 * Joins the version name from the device with the native bundle code; the task is already
 * complete.
 */
using KestromModule.Utility;

namespace KestromModule.StoreUpdateBase;

/// <summary>The version that runs.</summary>
public sealed class LocalVersionGetter : IStoreVersionGetter
{
    public Task<KestromVersion> Get(CancellationToken cancel) =>
        Task.FromResult(new KestromVersion(Device.Info.AppVersion, NativeInterface.GetBundleVersionCode()));
}
