using KestromModule.StoreUpdateBase;
using KestromModule.Utility;

namespace KestromModule.StoreUpdateGoogleStore;

/// <summary>The version that the app store has, by its code alone; the running one by its name while the store doesn't say.</summary>
public sealed class GooglePlayStoreVersionGetter : IStoreVersionGetter
{
    public async Task<KestromVersion> Get(CancellationToken cancel)
    {
        if (!AppUpdateHelper.IsInitialized) await AppUpdateHelper.InitializeAsync(cancel);
        var version = AppUpdateHelper.AppUpdateInfo is { } code ? new KestromVersion(code) : new KestromVersion(Device.Info.AppVersion);
        Debugger.Verbose($"GooglePlayStoreVersionGetter: {version}");
        return version;
    }
}
