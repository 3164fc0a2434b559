using KestromModule.Wendrow;

namespace KestromModule.PexoPool;

/// What happens in the pool, told inside the operation that causes it.
public interface IPoolEvent : ISubjectEvent
{
    void OnInstantiate(string itemName, InstantiateReason reason);
    void OnGetItem(string itemName);
    void OnAbandon(string itemName);
    void OnClearPool();
    void OnBeforeClearPool();
}
