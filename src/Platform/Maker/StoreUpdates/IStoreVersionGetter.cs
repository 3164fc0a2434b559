using KestromModule.Utility;

namespace KestromModule.StoreUpdateBase;

/// <summary>Says which version there is somewhere.</summary>
public interface IStoreVersionGetter
{
    Task<KestromVersion> Get(CancellationToken cancel);
}
