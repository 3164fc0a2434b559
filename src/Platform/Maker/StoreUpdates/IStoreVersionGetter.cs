using KestromModule.Utility;

namespace KestromModule.StoreUpdateBase;

/// Says which version there is somewhere.
public interface IStoreVersionGetter
{
    Task<KestromVersion> Get(CancellationToken cancel);
}
