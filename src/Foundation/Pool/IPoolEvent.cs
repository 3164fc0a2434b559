using KestromModule.Wendrow;

namespace KestromModule.PexoPool;

/// <summary>What happens in the pool, told inside the operation that causes it.</summary>
public interface IPoolEvent : ISubjectEvent
{
    void OnInstantiate(string itemName, InstantiateReason reason);
    void OnGetItem(string itemName);
    void OnAbandon(string itemName);
    void OnClearPool();
    void OnBeforeClearPool();
}
